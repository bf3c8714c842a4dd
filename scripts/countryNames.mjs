// Writes the country names of the catalogues. They change once in years, so the package is only there while this runs:
// npm install --no-save cldr-localenames-full && node scripts/countryNames.mjs
import { readFileSync, writeFileSync } from 'node:fs';

/** What the package calls our languages. All but British English hold only what differs from it. */
const languages = { 'en-GB': 'en-GB', 'en-US': 'en', 'en-AU': 'en-AU' };

/** Regions with two letters that are no country of the standard. */
const notCountries = new Set('AC CP CQ DG EA EU EZ IC QO TA UN XA XB ZZ'.split(' '));

/** Where the first name is clumsy on a button, such as "Hong Kong SAR China". */
const otherForm = { CD: 'variant', CG: 'variant', HK: 'short', MM: 'short', MO: 'short', PS: 'short' };

function namesIn(language) {
  const file = `node_modules/cldr-localenames-full/main/${language}/territories.json`;
  const { territories } = JSON.parse(readFileSync(file, 'utf8')).main[language].localeDisplayNames;
  const codes = Object.keys(territories).filter((code) => /^[A-Z]{2}$/.test(code) && !notCountries.has(code));
  return codes.sort().map((code) => [code, territories[`${code}-alt-${otherForm[code]}`] ?? territories[code]]);
}

const british = Object.fromEntries(namesIn('en-GB'));
for (const [tag, language] of Object.entries(languages)) {
  const names = namesIn(language).filter(([code, name]) => tag === 'en-GB' || name !== british[code]);
  const texts = `${JSON.stringify(Object.fromEntries(names), null, 2)}\n`;
  writeFileSync(`src/localisation/catalogues/${tag}/country.json`, texts);
}
