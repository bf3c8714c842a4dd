import { getPractitionerLocation } from './getPractitionerLocation';

const canada = { id: 'CA', name: 'Canada' };

test.each([
  [{ city: 'Toronto', state: 'Ontario', country: canada }, 'Ontario, Canada'],
  [{ city: 'Toronto', state: '', country: canada }, 'Toronto, Canada'],
  [{ city: null, state: null, country: canada }, 'Canada'],
  [{ city: 'Toronto', state: 'Ontario', country: null }, 'Toronto'],
  [{ city: '', state: null, country: null }, ''],
])('describes the practitioner’s location %j as "%s"', (home, expected) => {
  expect(getPractitionerLocation(home)).toBe(expected);
});
