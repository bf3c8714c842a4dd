import { useEffect, useState } from 'react';

/** In milliseconds. Most answers have come by then. */
const MOMENT = 3000;

/** For what holds somebody at a screen that sends: it may do so only until this is false. */
export const useFirstMoment = (isSending: boolean): boolean => {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isSending) return undefined;
    const timer = setTimeout(() => setIsOver(true), MOMENT);
    return () => {
      clearTimeout(timer);
      setIsOver(false);
    };
  }, [isSending]);
  return isSending && !isOver;
};
