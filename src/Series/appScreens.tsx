export { MediaTranscript } from './segment/players/MediaTranscript';
export { SeriesAudioPlayer, SeriesVideoPlayer } from './segment/players/SeriesPlayer';
export { SeriesNavigatorScreen } from './SeriesNavigatorScreen';
