import { useEffect, useLayoutEffect, useRef } from 'react';

/**
 * Returns a function that calls `onDismiss`, unless the dialog is still open. Call the returned function when the
 * dialog's content unmounts, because Android has no event for a closed dialog.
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
