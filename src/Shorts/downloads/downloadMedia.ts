import type { ApolloClient } from '@apollo/client';

import type { Download, Files } from '@/platform/contract';
import { files } from '@/platform/files';

import { ASSET_TOKEN_QUERY } from './documents';
import { withoutQuery } from './localPaths';

/** Each system has its own words for it, around the status. */
const isRefusal = (error: unknown) => /\b40[13]\b/.test(String(error));

/** A list's token runs out while the list stays open. What is refused with it is asked for once more with a new one. */
export const downloadMedia = (client: ApolloClient, ...[url, path, onProgress]: Parameters<Files['download']>) => {
  let transfer = files.download(url, path, onProgress);
  let isStopped = false;

  const finish = async () => {
    try {
      await transfer.finished;
    } catch (error) {
      if (!isRefusal(error)) throw error;
      const { data } = await client.query({ query: ASSET_TOKEN_QUERY, fetchPolicy: 'network-only' });
      const token = data?.getAssetToken?.assetToken;
      if (isStopped || !token) throw error;
      transfer = files.download(`${withoutQuery(url)}?${token}`, path, onProgress);
      await transfer.finished;
    }
  };

  return {
    finished: finish(),
    stop() {
      isStopped = true;
      transfer.stop();
    },
  } satisfies Download;
};
