import { countDaysUntilDeletion, countInvitationsLeft } from './members';

const HOUR = 60 * 60 * 1000;

test.each([
  [6 * 24 + 23, 7],
  [7 * 24 + 1, 8],
  [5, 1],
  [-5, 1],
  [-3 * 24, 0],
])('rounds the time until a removed member’s account is deleted: %d hours become %d days', (hours, days) => {
  expect(countDaysUntilDeletion(new Date(Date.now() + hours * HOUR).toISOString())).toBe(days);
});

test.each([
  [4, 3, 1],
  [2, 2, 0],
  [1, 2, 0],
  [null, 0, 0],
])('a user who may invite %s people and has invited %d can invite %d more', (entitlement, memberCount, left) => {
  expect(countInvitationsLeft(entitlement, memberCount)).toBe(left);
});
