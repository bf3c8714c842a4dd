/**
 * Returns the URL of a video's HLS stream, whose quality adapts to the connection. Downloaded files have no stream and
 * keep their URL.
 */
export const convertMp4ToHLS = (address: string) =>
  address.includes('file://') ? address : address.replace('.mp4', '.m3u8');
