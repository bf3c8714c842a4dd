export { readDownloadedMediaField } from './downloads/downloadRecord';
export { downloadResolvers } from './downloads/resolvers';
export { resetInterruptedDownloads } from './downloads/resetInterruptedDownloads';
