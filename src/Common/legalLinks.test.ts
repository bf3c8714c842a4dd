import { i18n, translationsReady } from '@/localisation';

import { getTermsOfUseLink } from './legalLinks';

test('the terms are those of the exact organisation, in the language of the moment', async () => {
  await translationsReady;
  const [own, other, general] = ['orvane', 'Orvane', ''].map(getTermsOfUseLink);
  expect(own).toMatch(/Orvane/);
  expect(other).toBe(general);

  i18n.addResource('hu-HU', 'shared', 'terms_of_use_link.default', 'https://tevoli.example/hu');
  await i18n.changeLanguage('hu-HU');
  expect(getTermsOfUseLink('Orvane')).toBe('https://tevoli.example/hu');
});
