import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, startTransition, useEffect, useState } from 'react';

/** Long enough for the visible screen to be rendered first. */
const RENDER_DELAY_MS = 1500;

/** Delays the first render of a screen that another screen covers, so that it doesn’t slow down the visible screen. */
export const delayFirstRender = <Props extends object>(Screen: ComponentType<Props>) =>
  function DelayedScreen(props: Props) {
    const isFocused = useIsFocused();
    const [isRendered, setIsRendered] = useState(isFocused);
    if (isFocused && !isRendered) setIsRendered(true);

    useEffect(() => {
      const timer = setTimeout(() => startTransition(() => setIsRendered(true)), RENDER_DELAY_MS);
      return () => clearTimeout(timer);
    }, []);

    return isRendered && <Screen {...props} />;
  };
