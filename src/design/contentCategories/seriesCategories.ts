import {
  Foundations,
  Health,
  MadeForManagers,
  Performance,
  Relationships,
  SeriesBodyHealth,
  SeriesDefault,
  SeriesFoundations,
  SeriesPersonalGrowth,
  SeriesRelationships,
  SeriesSleep,
  SeriesTargetedHelp,
  SeriesWork,
  Wellbeing,
  type Icon,
} from '../icons';
import { Colors } from '../tokens';
import { withoutPrototype } from './withoutPrototype';

export const SeriesCategorySlugs = {
  foundationsSeries: 'foundations-series',
  relationshipsSeries: 'relationships-series',
  bodyHealthSeries: 'body-health-series',
  targetedHelpSeries: 'targeted-help-series',
  personalGrowthSeries: 'personal-growth-series',
  sleepSeries: 'sleep-series',
  workSeries: 'work-series',
} as const;

export type SeriesCategorySlugs = (typeof SeriesCategorySlugs)[keyof typeof SeriesCategorySlugs];

/** Former categories that some courses still have. */
export const OldSeriesCategorySlugs = {
  foundations: 'foundations',
  health: 'health',
  performance: 'performance',
  relationships: 'relationships',
  wellbeing: 'wellbeing',
  madeForManagers: 'made-for-managers',
} as const;

export type OldSeriesCategorySlugs = (typeof OldSeriesCategorySlugs)[keyof typeof OldSeriesCategorySlugs];

interface SeriesCategory {
  icon: Icon;
  colors: { primary: string; secondary?: string };
}

const defaultCategory: SeriesCategory = { icon: SeriesDefault, colors: { primary: Colors.purple8 } };

export const seriesCategories = withoutPrototype<SeriesCategory>({
  default: defaultCategory,
  [SeriesCategorySlugs.foundationsSeries]: { icon: SeriesFoundations, colors: { primary: Colors.blue8 } },
  [SeriesCategorySlugs.relationshipsSeries]: { icon: SeriesRelationships, colors: { primary: Colors.pink8 } },
  [SeriesCategorySlugs.bodyHealthSeries]: { icon: SeriesBodyHealth, colors: { primary: Colors.green8 } },
  [SeriesCategorySlugs.targetedHelpSeries]: { icon: SeriesTargetedHelp, colors: { primary: Colors.orange8 } },
  [SeriesCategorySlugs.personalGrowthSeries]: { icon: SeriesPersonalGrowth, colors: { primary: Colors.aqua7 } },
  [SeriesCategorySlugs.sleepSeries]: { icon: SeriesSleep, colors: { primary: Colors.indigo } },
  [SeriesCategorySlugs.workSeries]: { icon: SeriesWork, colors: { primary: Colors.orange8 } },
  [OldSeriesCategorySlugs.foundations]: {
    icon: Foundations,
    colors: { primary: Colors.bluish, secondary: 'transparent' },
  },
  [OldSeriesCategorySlugs.health]: { icon: Health, colors: { primary: Colors.leather, secondary: 'transparent' } },
  [OldSeriesCategorySlugs.performance]: {
    icon: Performance,
    colors: { primary: Colors.salmon, secondary: 'transparent' },
  },
  [OldSeriesCategorySlugs.relationships]: {
    icon: Relationships,
    colors: { primary: Colors.redish, secondary: 'transparent' },
  },
  [OldSeriesCategorySlugs.wellbeing]: { icon: Wellbeing, colors: { primary: Colors.topaz, secondary: 'transparent' } },
  [OldSeriesCategorySlugs.madeForManagers]: { icon: MadeForManagers, colors: { primary: Colors.cornflower } },
});

export const getSeriesCategoryTheme = (slug = 'default') => seriesCategories[slug] ?? defaultCategory;
