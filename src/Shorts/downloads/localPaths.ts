import { files } from '@/platform/files';

/** Records name their file from here: an update of an iPhone's app moves the documents. */
export const DOWNLOAD_DIR = `${files.documentsDirectory}/content`;

export const getLocalDownloadPath = (relativeFilePath: string) => `${DOWNLOAD_DIR}/${relativeFilePath}`;

/** The query holds the asset token, which belongs in no name and no report. */
export const withoutQuery = (url: string) => url.replace(/\?.*/s, '');

/** With its dot, or empty. */
export const getExtension = (url: string) => /\.[^./]+$/.exec(withoutQuery(url))?.[0] ?? '';

export const getLocalRelativeFilePath = (url: string, id: string) => id + getExtension(url);
