import { skipToken, useQuery } from '@apollo/client/react';

import { HELP_CONTENT_NODE_QUERY } from './content/documents';
import { findUrgentFolder } from './core';
import { useTextsAhead } from './useTextsAhead';

/** Fetches what is urgent before somebody asks for it. By then the connection may be gone. */
export const useUrgentHelp = (root: Parameters<typeof findUrgentFolder>[0]) => {
  const id = findUrgentFolder(root)?.id;
  useTextsAhead();
  useQuery(HELP_CONTENT_NODE_QUERY, id ? { variables: { id }, fetchPolicy: 'cache-first' } : skipToken);
};
