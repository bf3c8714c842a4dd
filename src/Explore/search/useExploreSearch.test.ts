import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { hasSearchFailed } from './useExploreSearch';

const createServiceError = (...messages: string[]) =>
  new CombinedGraphQLErrors({ errors: messages.map((message) => ({ message })) });
const EMPTY_TERM = 'A search term must be provided.';

test.each([
  ['no, if the service only refuses an empty search term', createServiceError(EMPTY_TERM), false, false],
  ['yes, if the service returns another error too', createServiceError(EMPTY_TERM, 'Internal error'), true, true],
  ['yes, if no response arrives', new Error('Failed to fetch'), false, true],
  ['no, if earlier results for the same term are still shown', new Error('Failed to fetch'), true, false],
])('decides whether to show an error after a failed search: %s', (_name, error, hasHits, hasFailed) => {
  expect(hasSearchFailed(error, hasHits)).toBe(hasFailed);
});
