import { ApolloLink } from '@apollo/client';
import { map } from 'rxjs';

import { isErrorList } from '../errors';

/** Apollo Client takes an answer with neither data nor a list of errors for a success. */
export const answerLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    map((answer) => {
      const errors = answer.errors ?? [];
      if (isErrorList(errors) && (answer.data || errors.length > 0)) return answer;
      throw new Error('The service gave neither data nor errors.');
    }),
  ),
);
