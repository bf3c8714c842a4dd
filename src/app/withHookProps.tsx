import type { ComponentType } from 'react';

/**
 * Turns a hook into a higher-order component. The hook’s result is passed to the component as props, which replace
 * props of the same name.
 */
export const withHookProps =
  <OwnProps extends object, Injected extends object>(useInjectedProps: (ownProps: OwnProps) => Injected) =>
  <Props extends object>(Component: ComponentType<Props & Injected>) =>
    function WithProps(props: Omit<Props, keyof Injected> & OwnProps) {
      return <Component {...(props as unknown as Props)} {...useInjectedProps(props)} />;
    };
