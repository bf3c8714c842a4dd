import { canChangeEmail, changeField, findErrors, isSaved, needsState, readProfile, toUserInput } from './profileForm';

const email = { fileMappingField: 'email' };

test.each([
  ['an employee', 1, false, [email], true],
  ['an employee whose organisation signs them in', 1, true, [{ fileMappingField: 'name' }], true],
  ['an employee whose organisation also sends their address', 1, true, [email], false],
  ['a guest', 2, false, [], false],
  ['somebody not known yet', undefined, false, null, false],
])('%s may change their address: %s', (_who, userType, isSingleSignOn, groupFileFields, may) => {
  expect(canChangeEmail({ userType, isSingleSignOn, groupFileFields })).toBe(may);
});

const user = { firstName: 'Maya', lastName: null, email: 'maya', locationData: { id: 'leeds' }, departmentData: null };

test('a save sends what is known, an address only when it is new, and no state of another country', () => {
  const unplaced = readProfile(user, {});
  const renamed = changeField(unplaced, 'lastName', 'Lind');
  expect(toUserInput(renamed, unplaced)).toEqual({ firstName: 'Maya', lastName: 'Lind', locationId: 'leeds' });

  const saved = readProfile(user, { userId: 'maya', country: 'Canada', state: 'Ontario' });
  const moved = changeField(
    changeField(saved, 'country', 'United States of America'),
    'emailAddress',
    'maya@home.example',
  );
  expect(needsState(moved)).toBe(true);
  expect(toUserInput(moved, saved)).toMatchObject({
    country: 'United States of America',
    state: '',
    emailAddress: 'maya@home.example',
  });
});

test('a save that got lost is known by its fields, and a new address by what was changed along with it', () => {
  const before = readProfile(user, {});
  const renamed = changeField(before, 'lastName', 'Lind');
  const readdressed = changeField(before, 'emailAddress', 'maya@home.example');
  const both = changeField(renamed, 'emailAddress', 'maya@home.example');
  expect([isSaved(renamed, before, before), isSaved(renamed, renamed, before)]).toEqual([false, true]);
  expect([isSaved(both, before, before), isSaved(both, renamed, before)]).toEqual([false, true]);
  // The service may have mailed the link, or not.
  expect([isSaved(readdressed, before, before), isSaved(readdressed, readdressed, before)]).toEqual([false, true]);
});

test('only what was changed can be wrong', () => {
  const saved = readProfile(user, {});
  expect(findErrors(changeField(saved, 'firstName', ''), saved)).toEqual({ firstName: expect.any(String) });
  expect(findErrors(changeField(saved, 'emailAddress', 'may'), saved)).toEqual({ emailAddress: expect.any(String) });
});
