export { readDownloadedMediaField } from './downloads/downloadRecord';
export { downloadResolvers } from './downloads/downloadResolvers';
export { resetInterruptedDownloads } from './downloads/resetInterruptedDownloads';
