import { readLocation } from './locationRules';

test.each([
  [undefined, undefined, false],
  ['', undefined, false],
  ['0', undefined, false],
  ['France', undefined, true],
  ['Canada', '', false],
  ['Canada', 'Ontario', true],
])('whoever lives in %s, %s, may look for a practitioner: %s', (country, state, isValid) => {
  const toAttribute = (value?: string) => (value === undefined ? null : { value });
  const { hasValidLocationData } = readLocation({ country: toAttribute(country), state: toAttribute(state) });
  expect(hasValidLocationData).toBe(isValid);
});
