import {
  Calm,
  MadeForManagers,
  MadeForManagersTool,
  SeriesDefault,
  SleepyMoon,
  ToolsHealthy,
  ToolsLearn,
  Uplift,
  Bedtimetales,
} from '../icons';
import { Colors } from '../tokens';

import { getSeriesCategoryTheme, getToolCategoryColor, getToolCategoryIcon, getToolCategoryImage } from '.';

test.each([
  ['bedtime-tales', Colors.plum, SleepyMoon, Bedtimetales],
  ['healthy', Colors.water, ToolsHealthy, Uplift],
  ['made-for-managers', Colors.cornflower, MadeForManagersTool, Calm],
  ['constructor', Colors.burnt, ToolsLearn, Calm],
  [undefined, Colors.burnt, ToolsLearn, Calm],
])('returns the colour, icon and image of a tool category: %s', (slug, color, icon, image) => {
  expect(getToolCategoryColor(slug)).toBe(color);
  expect(getToolCategoryIcon(slug)).toBe(icon);
  expect(getToolCategoryImage(slug)).toBe(image);
});

test.each([
  ['made-for-managers', MadeForManagers, Colors.cornflower],
  ['constructor', SeriesDefault, Colors.purple8],
])('returns the icon and colour of a course category: %s', (slug, icon, primary) => {
  expect(getSeriesCategoryTheme(slug)).toEqual({ icon, colors: { primary } });
});
