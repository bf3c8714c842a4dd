import { useEffect, useState } from 'react';

import { PressShield } from '@/design/pressables';

/** In milliseconds. */
const DURATION = 500;

/** Lies over what has just come, and catches the second of two quick presses on what stood there before. */
export const ArrivalShield = () => {
  const [isUp, setIsUp] = useState(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DURATION);
    return () => clearTimeout(timer);
  }, []);

  return isUp && <PressShield />;
};
