import { useEffect, useLayoutEffect, useRef } from 'react';

/**
 * Returns a function to call when the dialog's content unmounts, because Android has no event for a closed dialog. The
 * function calls `onDismiss`, unless the whole screen has unmounted while the dialog was open.
 */
export const useDismissHandler = (open: boolean, onDismiss?: () => void) => {
  const latest = useRef({ open, onDismiss });
  useLayoutEffect(() => {
    latest.current = { open, onDismiss };
  });
  return () => {
    if (!latest.current.open) latest.current.onDismiss?.();
  };
};

export const CallOnUnmount = ({ onUnmount }: { onUnmount: () => void }) => {
  useEffect(() => onUnmount, [onUnmount]);
  return null;
};
