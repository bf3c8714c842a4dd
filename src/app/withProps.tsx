import type { ComponentType } from 'react';

/** Makes a wrapper of a hook: what the hook gives reaches the component as props, in place of any of the same name. */
export const withProps =
  <Own extends object, Added extends object>(useAdded: (own: Own) => Added) =>
  <Props extends object>(Component: ComponentType<Props & Added>) =>
    function WithProps(props: Omit<Props, keyof Added> & Own) {
      return <Component {...(props as unknown as Props)} {...useAdded(props)} />;
    };
