import { withProps } from '@/app/withProps';
import { client } from '@/state';

import { runOperation } from './runOperation';
import { withRefreshAuthTokenChildPropsMutation } from './documents';

/** Keeps the token of a password sign-in young. */
export const refreshAuthToken = () =>
  runOperation(() => client.mutate({ mutation: withRefreshAuthTokenChildPropsMutation }));

const added = { refreshAuthToken };

export const withRefreshAuthToken = withProps(() => added);
