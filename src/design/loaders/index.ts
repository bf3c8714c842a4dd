export { BubbleLoader } from './BubbleLoader';
export * from './contentCardMeasures';
export { SectionError } from './SectionError';
export { SkeletonBlock, useShimmerProgress } from './Skeleton';
export { SkeletonLoadingCard } from './SkeletonLoadingCard';
