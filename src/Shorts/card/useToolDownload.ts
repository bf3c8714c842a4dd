import { useApolloClient } from '@apollo/client/react';

import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { getUserLocale } from '@/localisation';

import { readAssetToken } from '../assetToken';
import { REMOVE_FILE_DOWNLOAD_MUTATION, START_FILE_DOWNLOAD_MUTATION } from '../downloads/documents';
import type { ShortTool } from '../downloads/ShortTool';
import { removeStoredTool } from '../downloads/storedTools';
import { TOOLS_PLAYER_QUERY } from '../toolsPlayer/documents';
import { getMediaUrl } from '../toolsPlayer/mediaAddresses';

export interface DownloadProps {
  tool: ShortTool;
  /** Called when the list of downloads has lost this one. */
  updateDownloads?: () => void;
}

const report = (contentDownloadAction: 'downloaded' | 'removed', { id, slug, exploreCategory }: ShortTool) =>
  track('content-download-clicked', {
    contentDownloadAction,
    contentId: id,
    contentSlug: slug,
    contentCategoryId: exploreCategory?.id,
    contentCategorySlug: exploreCategory?.slug,
    contentType: 'short',
  });

/** Keeps a short on the device, or takes it off. Failures are only reported: the card shows what is there. */
export const useToolDownload = ({ tool, updateDownloads }: DownloadProps) => {
  const client = useApolloClient();
  const { id, slug, mediaSrc, mediaAsset, exploreCategory } = tool;
  const getUrl = () =>
    getMediaUrl({
      mediaSrc: mediaSrc?.value,
      cloudinaryMedia: mediaAsset?.path,
      assetToken: readAssetToken(client),
    });

  /** The player asks for the same, and then finds it without a connection. */
  const askForTool = () =>
    client.query({
      query: TOOLS_PLAYER_QUERY,
      variables: { slug: `${exploreCategory?.slug ?? undefined}/${slug}` },
      fetchPolicy: 'cache-first',
    });

  const start = async () => {
    report('downloaded', tool);
    askForTool().catch(logException);
    await client.mutate({ mutation: START_FILE_DOWNLOAD_MUTATION, variables: { id, tool, url: getUrl() } });
  };

  const remove = async () => {
    report('removed', tool);
    const removal = client.mutate({ mutation: REMOVE_FILE_DOWNLOAD_MUTATION, variables: { id, url: getUrl() } });
    await removeStoredTool(getUserLocale(), id);
    updateDownloads?.();
    await removal;
  };

  return {
    start: () => void start().catch(logException),
    remove: () => void remove().catch(logException),
  };
};
