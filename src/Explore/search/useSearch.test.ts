import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { hasSearchFailed } from './useSearch';

const refuse = (...messages: string[]) =>
  new CombinedGraphQLErrors({ errors: messages.map((message) => ({ message })) });
const EMPTY_TERM = 'A search term must be provided.';

test.each([
  ['an empty term is refused', refuse(EMPTY_TERM), false, false],
  ['the service fails too', refuse(EMPTY_TERM, 'Internal error'), true, true],
  ['no answer comes', new Error('Failed to fetch'), false, true],
  ['no answer comes, but the same was found before', new Error('Failed to fetch'), true, false],
])('when %s', (_name, error, hasHits, hasFailed) => {
  expect(hasSearchFailed(error, hasHits)).toBe(hasFailed);
});
