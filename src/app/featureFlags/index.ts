export { createFeatureFlagProvider } from './FeatureFlagProvider';
export { featureFlagDefaults, type FeatureFlagKey, stringArrayFlags } from './flags';
export {
  ANONYMOUS_USER_CONFIG,
  FEATURE_FLAG_ASYNC_STORAGE_KEY,
  identifyFeatureFlagContext,
} from './identifyFeatureFlagContext';
export { useFeatureFlag } from './useFeatureFlag';
export { useFeatureFlagUserContext } from './useFeatureFlagUserContext';
