import { addDays } from 'date-fns/addDays';
import { StyleSheet, View } from 'react-native';

import { ScoreGraphic, WellbeingTrackerLineChart } from '@/Track';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const bands = [
  { name: 'Low', lower: 40, upper: 85 },
  { name: 'Mid', lower: 85, upper: 115 },
  { name: 'High', lower: 115, upper: 160 },
];

const startDate = new Date(2025, 8, 28);
const frame = { startDate, endDate: new Date(2025, 11, 31), yAxisBottom: 40, yAxisTop: 160 };

/** Creates the data of a chart. `day` counts from `startDate`. The latest score must come first. */
const createSeries = (scores: readonly (readonly [day: number, value: number])[]) =>
  scores.map(([day, value]) => ({ date: addDays(startDate, day), value }));

const few = createSeries([
  [93, 160],
  [1, 40],
]);

const many = createSeries([
  [90, 118],
  [80, 96.4],
  [71, 96.4],
  [60, 72],
  [52, 48],
  [43, 84],
  [33, 155],
  [24, 132],
  [15, 101],
  [5, 160],
  // Shows that the chart can handle a score from before its start date.
  [-20, 60],
]);

export default function ChartsGallery() {
  return (
    <GalleryPage>
      <GalleryExample title="Scores at both ends, on both bounds, between them">
        {[40, 85, 100, 115, 160].map((score) => (
          <View key={score} style={styles.bar}>
            <ScoreGraphic boundaries={bands} score={score} />
          </View>
        ))}
      </GalleryExample>
      <GalleryExample title="With the names of the bands">
        <ScoreGraphic boundaries={bands} score={62} showLabels />
      </GalleryExample>
      <GalleryExample title="Two scores">
        <WellbeingTrackerLineChart {...frame} data={few} />
      </GalleryExample>
      <GalleryExample title="Ten scores">
        <WellbeingTrackerLineChart {...frame} data={many} />
      </GalleryExample>
    </GalleryPage>
  );
}

const styles = StyleSheet.create({
  bar: { width: 145 },
});
