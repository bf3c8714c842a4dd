export { BubbleLoader } from './BubbleLoader';
export * from './contentCardMeasures';
export { SectionError } from './SectionError';
export { SkeletonBlock, useShimmer } from './Skeleton';
export { SkeletonLoadingCard } from './SkeletonLoadingCard';
