import type { ComponentType } from 'react';

import { LoadingIndicator, type LoadingIndicatorProps } from './LoadingIndicator';

export const withLoadingIndicator = <Props extends object>(Component: ComponentType<Props>) =>
  function WithLoadingIndicator(props: Props & LoadingIndicatorProps & { loading?: boolean }) {
    return props.loading ? <LoadingIndicator {...props} /> : <Component {...props} />;
  };
