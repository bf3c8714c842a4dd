import { useEffect, useRef } from 'react';

/** For what goes on after a press: tells at any time whether what was pressed is still there. */
export const useIsShown = (show = true): (() => boolean) => {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = show;
    return () => {
      isShown.current = false;
    };
  }, [show]);
  return () => isShown.current;
};
