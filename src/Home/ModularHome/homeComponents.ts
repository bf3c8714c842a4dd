export { DownloadsScreen } from './downloads/DownloadsScreen';
export { DownloadsView } from './downloads/DownloadsView';
export { HomeSections } from './HomeSections';
export { QiroFooter } from './QiroFooter';
