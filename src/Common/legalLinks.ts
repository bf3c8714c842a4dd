import { i18n } from '@/localisation';

/** Returns the URL of the organisation's terms of use in the app's language. */
export const getTermsOfUseLink = (subdomain: string): string => {
  switch (subdomain) {
    case 'orvane':
      return i18n.t('shared:terms_of_use_link.orvane');
    case 'kestrowandpell':
      return i18n.t('shared:terms_of_use_link.kestrow_and_pell');
    default:
      return i18n.t('shared:terms_of_use_link.default');
  }
};

export const getPrivacyPolicyLink = (subdomain: string): string =>
  i18n.t(subdomain === 'orvane' ? 'shared:privacy_policy_link.orvane' : 'shared:privacy_policy_link.default');
