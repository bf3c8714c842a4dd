import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react';

import { shieldFromQuickPress } from './quickPresses';

const Nothing = () => null;

/**
 * Screens of one module, which is loaded when one of them is first opened, or ahead with `load`. React's own `lazy` would
 * leave their place empty for 300 ms, however soon they are there.
 */
export const lazyScreens = <Module extends object>(importModule: () => Promise<Module>) => {
  let loaded: Module | undefined;

  const load = async () => {
    loaded = await importModule();
    return loaded;
  };

  const screen = <Props extends object>(
    choose: (module: Module) => ComponentType<Props>,
    Placeholder: ComponentType<Props> = Nothing,
  ) =>
    function LazyScreen(props: Props) {
      const [module, setModule] = useState(loaded);

      useEffect(() => {
        if (module) return;
        load()
          .then(() => setModule(loaded))
          // The boundary around the screen offers to try again.
          .catch((error: unknown) =>
            setModule(() => {
              throw error;
            }),
          );
      }, [module]);

      useLayoutEffect(shieldFromQuickPress, [module]);

      const Screen = module && choose(module);
      return Screen ? <Screen {...props} /> : <Placeholder {...props} />;
    };

  return { load, screen };
};

/** The one screen of a module. */
export const lazyScreen = <Props extends object>(
  importScreen: () => Promise<{ default: ComponentType<Props> }>,
  Placeholder?: ComponentType<Props>,
) => {
  const { load, screen } = lazyScreens(importScreen);
  return Object.assign(
    screen((module) => module.default, Placeholder),
    { load },
  );
};
