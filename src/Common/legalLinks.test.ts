import { i18n, translationsReady } from '@/localisation';

import { getTermsOfUseLink } from './legalLinks';

test('returns the organisation’s terms of use in the app’s language', async () => {
  await translationsReady;
  const [orvane, unknown, general] = ['orvane', 'Orvane', ''].map(getTermsOfUseLink);
  expect(orvane).toMatch(/Orvane/);
  expect(unknown).toBe(general);

  i18n.addResource('hu-HU', 'shared', 'terms_of_use_link.default', 'https://tevoli.example/hu');
  await i18n.changeLanguage('hu-HU');
  expect(getTermsOfUseLink('Orvane')).toBe('https://tevoli.example/hu');
});
