import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, startTransition, useEffect, useState } from 'react';

/** In milliseconds, by which the screen in front has long been drawn. */
const PAUSE = 1500;

/** For a screen that may open below another one. It lets that one be drawn first, and doesn't disturb it afterwards. */
export const drawLater = <Props extends object>(Screen: ComponentType<Props>) =>
  function LateScreen(props: Props) {
    const isFocused = useIsFocused();
    const [isDrawn, setIsDrawn] = useState(isFocused);
    if (isFocused && !isDrawn) setIsDrawn(true);

    useEffect(() => {
      const timer = setTimeout(() => startTransition(() => setIsDrawn(true)), PAUSE);
      return () => clearTimeout(timer);
    }, []);

    return isDrawn && <Screen {...props} />;
  };
