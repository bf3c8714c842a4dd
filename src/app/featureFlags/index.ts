export { createFeatureFlagProvider } from './FeatureFlagProvider';
export {
  ANONYMOUS_USER_CONFIG,
  FEATURE_FLAG_ASYNC_STORAGE_KEY,
  identifyFeatureFlagContext,
} from './identifyFeatureFlagContext';
export {
  featureFlagDefaults,
  type FeatureFlagKey,
  stringArrayFlags,
  useFeatureFlag,
  useFeatureFlagReader,
} from './useFeatureFlag';
export { useFeatureFlagUserContext } from './useFeatureFlagUserContext';
