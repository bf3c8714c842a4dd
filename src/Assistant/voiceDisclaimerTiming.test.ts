import { isVoiceDisclaimerDue, VOICE_DISCLAIMER_INTERVAL_MS } from './voiceDisclaimerTiming';

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-03-20T12:00:00.000Z') }));
afterEach(() => jest.useRealTimers());

const at = (age: number) => new Date(Date.now() - age).toISOString();

test('the voice disclaimer is due seven days after it was confirmed, and when nobody can tell', () => {
  expect([null, '', 'yesterday'].map(isVoiceDisclaimerDue)).toEqual([true, true, true]);
  expect(isVoiceDisclaimerDue(at(VOICE_DISCLAIMER_INTERVAL_MS))).toBe(true);
  expect(isVoiceDisclaimerDue(at(VOICE_DISCLAIMER_INTERVAL_MS - 1))).toBe(false);
  expect(isVoiceDisclaimerDue(at(-60_000))).toBe(false);
});
