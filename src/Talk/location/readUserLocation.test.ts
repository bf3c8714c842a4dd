import { readUserLocation } from './readUserLocation';

test.each([
  [undefined, undefined, false],
  ['', undefined, false],
  ['0', undefined, false],
  ['France', undefined, true],
  ['Canada', '', false],
  ['Canada', 'Ontario', true],
])('checks whether the country %s and state %s are enough to find practitioners: %s', (country, state, isValid) => {
  const toAttribute = (value?: string) => (value === undefined ? null : { value });
  const { hasValidLocationData } = readUserLocation({ country: toAttribute(country), state: toAttribute(state) });
  expect(hasValidLocationData).toBe(isValid);
});
