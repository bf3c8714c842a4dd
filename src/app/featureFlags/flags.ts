/** The flags that are read, with what counts while the service has no value. */
export const featureFlagDefaults = {
  'admin-user-management': true,
  'privacy-policy': false,
  'show-environment': false,
  'plus-one': false,
  'show-in-app-talk-onboarding-modal': false,
  'talk-cancel-booking-not-within-24-hours': false,
  'talk-mobile-app-enable-outcome-measures-jan-24': false,
  'show-employee-id-sso': false,
  'show-in-app-language-picker-mobile': false,
} as const;

/** Each lists the locales for which something shows. */
export const stringArrayFlags = ['show-quotes-for-locales-mobile', 'show-search-mobile-for-locales'] as const;

export type StringArrayFlag = (typeof stringArrayFlags)[number];
export type FeatureFlagKey = keyof typeof featureFlagDefaults | StringArrayFlag;

export const isStringArrayFlag = (key: FeatureFlagKey): key is StringArrayFlag =>
  stringArrayFlags.some((flag) => flag === key);
