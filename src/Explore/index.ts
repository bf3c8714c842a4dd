export { ExploreCarouselSection } from './cards/ExploreCarouselSection';
export { ContentCardContainer, ContentCardSeparator, ContentCarousel } from './cards/ContentCarousel';
export { CourseCard } from './cards/CourseCard';
export { ErrorContainer, GenericError } from './cards/GenericError';
export {
  CarouselContainer,
  CarouselHeadingWrapper,
  SkeletonCards,
  SkeletonContainer,
  SkeletonLoadingTitle,
} from './cards/sections';
export { ShortCardsCarousel } from './cards/ShortCardsCarousel';
export { ShortCardsGrid } from './cards/ShortCardsGrid';
export { getCategoryIcon } from './data/categoryIcons';
export type { ExploreCategory, ExploreContent, ExploreSeries } from './data/content';
export {
  type ContentSelectedSource,
  ContentType,
  getCategoryAnalyticsProperties,
  getSeriesAnalyticsProperties,
  getShortAnalyticsProperties,
  trackAndOpenContent,
} from './data/contentSelected';
export { SHORTS_CONTAINER_QUERY } from './data/shortsContainerQuery';
export { USER_COURSES_QUERY } from './data/userCoursesQuery';
export { FeaturedHeroBannerSection } from './hero/FeaturedHeroBannerSection';
export { FeaturedHeroBannerShort } from './hero/FeaturedHeroBannerShort';
