import type { FieldReadFunction } from '@apollo/client';

import getUserLocale from '@/localisation/locale/userLocale';

/** A tool can be downloaded in each language. */
export const getDownloadId = (toolId: string) => `${toolId}-${getUserLocale()}`;

/** A tool's download is a record of its own, so that a card sees it begin, go on and end. */
export const readDownloadedMedia: FieldReadFunction = (_kept, { readField, toReference, canRead }) => {
  const id = readField<string>('id');
  const download = id && toReference({ __typename: 'FileDownload', id: getDownloadId(id) });
  return download && canRead(download) ? download : null;
};
