export { readDownloadedMedia } from './downloads/downloadRecord';
export { downloadResolvers } from './downloads/resolvers';
export { settleDownloads } from './downloads/settleDownloads';
