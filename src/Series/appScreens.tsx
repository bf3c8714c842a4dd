import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

export const SeriesVideoPlayer = () => <PlaceholderScreen title="SeriesVideoPlayer" />;
export const SeriesAudioPlayer = () => <PlaceholderScreen title="SeriesAudioPlayer" />;
export const MediaTranscript = () => <PlaceholderScreen title="MediaTranscriptSegment" />;
