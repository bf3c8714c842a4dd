import { useEffect, useLayoutEffect, useRef } from 'react';

/** Android doesn't tell when a window has gone, but everywhere what it holds goes with it. */
export const useDismissal = (open: boolean, onDismiss?: () => void) => {
  const latest = useRef({ open, onDismiss });
  useLayoutEffect(() => {
    latest.current = { open, onDismiss };
  });
  return () => {
    if (!latest.current.open) latest.current.onDismiss?.();
  };
};

/** Draws nothing. */
export const CallOnRemoval = ({ call }: { call: () => void }) => {
  useEffect(() => call, [call]);
  return null;
};
