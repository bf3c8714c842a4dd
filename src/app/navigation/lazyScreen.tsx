import { type ComponentType, useEffect, useState } from 'react';

import { logException } from '../logging';

const Nothing = () => null;

/**
 * A screen that is loaded when it's first opened, or ahead with `load`. React's own `lazy` would leave its place empty
 * for 300 ms, however soon the screen is there.
 */
export const lazyScreen = <Props extends object>(
  importScreen: () => Promise<{ default: ComponentType<Props> }>,
  Placeholder: ComponentType = Nothing,
) => {
  let Loaded: ComponentType<Props> | undefined;

  const load = async () => {
    Loaded = (await importScreen()).default;
  };

  const LazyScreen = (props: Props) => {
    const [Screen, setScreen] = useState(() => Loaded);

    useEffect(() => {
      if (!Screen) load().then(() => setScreen(() => Loaded), logException);
    }, [Screen]);

    return Screen ? <Screen {...props} /> : <Placeholder />;
  };

  return Object.assign(LazyScreen, { load });
};
