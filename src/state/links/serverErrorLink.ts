import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { logException } from '@/app/logging';

import { getStatusCode } from '../errors';

const serverErrorLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      error: (error: unknown) => {
        if ((getStatusCode(error) ?? 0) >= 500) logException(error);
      },
    }),
  ),
);

export default serverErrorLink;
