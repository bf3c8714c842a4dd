import { SetContextLink } from '@apollo/client/link/context';

import { getAccessTokenHeader } from './getAccessTokenHeader';

export const authLink = new SetContextLink(async ({ headers }) => ({
  headers: { ...headers, ...(await getAccessTokenHeader()) },
}));

export const requestIdLink = new SetContextLink(({ headers }) => ({
  headers: { ...headers, 'x-request-id': Math.random().toString(36).slice(2, 11) },
}));
