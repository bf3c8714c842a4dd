/** Where a stream is expected that fits the connection. A downloaded file has none. */
export const convertMp4ToHLS = (address: string) =>
  address.includes('file://') ? address : address.replace('.mp4', '.m3u8');
