import { CheckInsByMood, LineChartWithScroll } from '@/Track';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const topFeelings = ['Self-conscious', 'Misunderstood', 'Overwhelmed'];
const sevenMoods = [
  { mood: 'VERY_HAPPY', count: 1, topFeelings },
  { mood: 'HAPPY', count: 7, topFeelings },
  { mood: 'SLIGHTLY_HAPPY', count: 5, topFeelings },
  { mood: 'OK', count: 4, topFeelings },
  { mood: 'SLIGHTLY_SAD', count: 6, topFeelings },
  { mood: 'SAD', count: 3, topFeelings },
  { mood: 'VERY_SAD', count: 2, topFeelings },
] as const;

const months = [0, 0, 3, 5, 0, 0, 0, 7, 1, 2, 0, 6, 4, 0].map((y, index) => ({ x: `${index + 1}`, y }));

export default function MoodsGallery() {
  return (
    <GalleryPage>
      <GalleryExample title="A chart with gaps">
        <LineChartWithScroll
          accessibilityLabel="Moods of fourteen months"
          data={months}
          height={200}
          pointDisplayCount={7}
          pointWidth={40}
          yMax={7}
        />
      </GalleryExample>
      <GalleryExample title="Seven moods">
        <CheckInsByMood groups={sevenMoods} totalCheckIns={28} />
      </GalleryExample>
      <GalleryExample title="A single one, without feelings">
        <CheckInsByMood groups={[{ mood: 'SLIGHTLY_SAD', count: 3, topFeelings: [] }]} totalCheckIns={3} />
      </GalleryExample>
    </GalleryPage>
  );
}
