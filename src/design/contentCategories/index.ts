export {
  getSeriesCategoryTheme,
  OldSeriesCategorySlugs,
  seriesCategories,
  SeriesCategorySlugs,
} from './seriesCategories';
export { SeriesSegmentIcons } from './SeriesSegmentIcons';
export {
  getToolCategoryColor,
  getToolCategoryIcon,
  getToolCategoryImage,
  getToolCategoryTheme,
  toolCategories,
  ToolCategorySlugs,
} from './toolCategories';
