import type { ComponentType } from 'react';

import { LoadingIndicator, type LoadingIndicatorProps } from './LoadingIndicator';

/** Shows the spinner in the component's place while its prop `loading` is true. It takes the same props. */
export const withLoadingIndicator = <Props extends object>(Component: ComponentType<Props>) =>
  function WithLoadingIndicator(props: Props & LoadingIndicatorProps & { loading?: boolean }) {
    return props.loading ? <LoadingIndicator {...props} /> : <Component {...props} />;
  };
