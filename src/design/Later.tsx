import { type PropsWithChildren, useEffect, useState } from 'react';

/** In milliseconds. Most of what a screen waits for has come by then. */
const PATIENCE = 1000;

/** For what helps somebody to wait. Where they needn't, it never shows. */
export const Later = ({ children }: PropsWithChildren) => {
  const [isDue, setIsDue] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  return isDue && children;
};
