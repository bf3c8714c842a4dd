import { CDN_BASE_URL } from '@/env';

import { DOWNLOAD_DIR } from '../downloads/localPaths';
import type { ShortTool } from '../downloads/ShortTool';

type ToolMedia = Pick<ShortTool, 'mediaSrc' | 'mediaAsset' | 'downloadedMedia'>;

interface Media {
  mediaSrc?: string | null;
  /** A whole address, which opens with an asset token alone. */
  cloudinaryMedia?: string | null;
  assetToken?: string | null;
}

/** Without any path it ends in "null", which the audio player takes for no source. */
export const getMediaUrl = ({ mediaSrc, cloudinaryMedia, assetToken }: Media) =>
  cloudinaryMedia && assetToken ? `${cloudinaryMedia}?${assetToken}` : `${CDN_BASE_URL}${mediaSrc}`;

export const getMediaAssetUrl = ({ mediaSrc, mediaAsset }: ToolMedia, assetToken?: string | null) =>
  getMediaUrl({ mediaSrc: mediaSrc?.value ?? '', cloudinaryMedia: mediaAsset?.path, assetToken });

/** A downloaded file wins, also with a connection. */
export const getPlayerMediaSrc = (tool: ToolMedia, assetToken?: string | null) =>
  tool.downloadedMedia?.downloaded
    ? `file://${DOWNLOAD_DIR}/${tool.downloadedMedia.relativeFilePath}`
    : getMediaAssetUrl(tool, assetToken);
