import {
  Bedtimetales,
  Calm,
  DailyBoost,
  Dududazu,
  Empower,
  FocusTool,
  Heartbeat,
  Interludes,
  MadeForManagersTool,
  MindfulnessTool,
  Move,
  Nightsounds,
  Shortreads,
  SleepyMoon,
  Soundscapes,
  Tabletalks,
  ToolsBoost,
  ToolsCalm,
  ToolsEmpower,
  ToolsFocus,
  ToolsHealthy,
  ToolsInterludes,
  ToolsLearn,
  ToolsMindfulness,
  ToolsMove,
  ToolsNightsounds,
  ToolsShortReads,
  ToolsSoundscapes,
  ToolsTabletalks,
  ToolsTransform,
  ToolsUplift,
  Transform,
  Uplift,
  Workouts,
  type Icon,
} from '../icons';
import { Colors } from '../tokens';
import { withoutPrototype } from './withoutPrototype';

export const ToolCategorySlugs = {
  calm: 'calm',
  empower: 'empower',
  focus: 'focus',
  mindfulness: 'mindfulness',
  move: 'move',
  nightsounds: 'nightsounds',
  bedtimeTales: 'bedtime-tales',
  soundscapes: 'soundscapes',
  transform: 'transform',
  uplift: 'uplift',
  dailyBoost: 'daily-boost',
  interludes: 'interludes',
  tabletalks: 'tabletalks',
  shortReads: 'shortreads',
  healthy: 'healthy',
  sleep: 'sleep',
  soundwaves: 'soundwaves',
  workouts: 'workouts',
  thrive: 'thrive',
  madeForManagers: 'made-for-managers',
} as const;

export type ToolCategorySlugs = (typeof ToolCategorySlugs)[keyof typeof ToolCategorySlugs];

interface ToolCategory {
  color: string;
  icon: Icon;
  image: Icon;
}

const defaultCategory: ToolCategory = { color: Colors.burnt, icon: ToolsLearn, image: Calm };

export const toolCategories = withoutPrototype<ToolCategory>({
  default: defaultCategory,
  [ToolCategorySlugs.calm]: { color: Colors.bluish, icon: ToolsCalm, image: Calm },
  [ToolCategorySlugs.empower]: { color: Colors.salmon, icon: ToolsEmpower, image: Empower },
  [ToolCategorySlugs.focus]: { color: Colors.leather, icon: ToolsFocus, image: FocusTool },
  [ToolCategorySlugs.mindfulness]: { color: Colors.grass, icon: ToolsMindfulness, image: MindfulnessTool },
  [ToolCategorySlugs.move]: { color: Colors.topaz, icon: ToolsMove, image: Move },
  [ToolCategorySlugs.nightsounds]: { color: Colors.plum, icon: ToolsNightsounds, image: Nightsounds },
  [ToolCategorySlugs.bedtimeTales]: { color: Colors.plum, icon: SleepyMoon, image: Bedtimetales },
  [ToolCategorySlugs.soundscapes]: { color: Colors.burnt, icon: ToolsSoundscapes, image: Soundscapes },
  [ToolCategorySlugs.transform]: { color: Colors.cornflower, icon: ToolsTransform, image: Transform },
  [ToolCategorySlugs.uplift]: { color: Colors.redish, icon: ToolsUplift, image: Uplift },
  [ToolCategorySlugs.dailyBoost]: { color: Colors.amber, icon: ToolsBoost, image: DailyBoost },
  [ToolCategorySlugs.interludes]: { color: Colors.burnt, icon: ToolsInterludes, image: Interludes },
  [ToolCategorySlugs.tabletalks]: { color: Colors.plum, icon: ToolsTabletalks, image: Tabletalks },
  [ToolCategorySlugs.shortReads]: { color: Colors.water, icon: ToolsShortReads, image: Shortreads },
  [ToolCategorySlugs.healthy]: { color: Colors.water, icon: ToolsHealthy, image: Uplift },
  [ToolCategorySlugs.sleep]: { color: Colors.plum, icon: ToolsNightsounds, image: Nightsounds },
  [ToolCategorySlugs.soundwaves]: { color: Colors.burnt, icon: ToolsSoundscapes, image: Soundscapes },
  [ToolCategorySlugs.workouts]: { color: Colors.redish, icon: Heartbeat, image: Workouts },
  [ToolCategorySlugs.thrive]: { color: Colors.burnt, icon: Dududazu, image: Calm },
  [ToolCategorySlugs.madeForManagers]: { color: Colors.cornflower, icon: MadeForManagersTool, image: Calm },
});

export const getToolCategoryTheme = (slug = 'default') => toolCategories[slug] ?? defaultCategory;

export const getToolCategoryColor = (slug?: string) => getToolCategoryTheme(slug).color;

export const getToolCategoryIcon = (slug?: string) => getToolCategoryTheme(slug).icon;

export const getToolCategoryImage = (slug?: string) => getToolCategoryTheme(slug).image;
