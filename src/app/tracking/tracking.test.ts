import { getItem, LocalStoreKey, setItem } from '@/app/localstorage';
import { customerMessaging } from '@/platform/customerMessaging';
import { crashReports } from '@/platform/crashReports';
import { productAnalytics } from '@/platform/productAnalytics';

import { multiDestinationLogger } from './multiDestinationLogger';
import { getSentAtTimestamp, updateInteractionSession } from './serverside';
import { track } from './track';
import { trackUtmParamsIfAvailable } from './trackUtmParamsIfAvailable';
import { getUserTraits } from './useInitialiseUserForTracking';

const tracked = jest.spyOn(productAnalytics, 'track');

beforeEach(() => tracked.mockReset());

test('ignores errors that the analytics client throws', () => {
  tracked.mockImplementation(() => {
    throw new Error('The client is broken.');
  });
  expect(() => track('content-selected')).not.toThrow();
});

test.each([
  ['?utm_source=mail&utm_campaign=Spring%20calm&token=secret', { utmSource: 'mail', utmCampaign: 'Spring calm' }],
  ['?utm_term=100%&utm_term=last', { utmTerm: 'last' }],
  ['?utm_medium=%E0%A4%A', { utmMedium: '%E0%A4%A' }],
  ['?UTM_SOURCE=mail', undefined],
  ['', undefined],
])('tracks only the campaign parameters of the link query “%s”', (search, expected) => {
  trackUtmParamsIfAvailable({ pathname: '/explore', search });
  expect(tracked.mock.calls).toEqual(expected ? [['utm-link-clicked', { ...expected, path: '/explore' }]] : []);
});

test('formats the time of an analytics event with six decimals', () => {
  expect(getSentAtTimestamp(new Date('2024-03-05T07:08:09.123Z'))).toBe('2024-03-05 07:08:09.123000');
});

test('keeps an analytics session for five minutes after its last event', async () => {
  const now = jest.spyOn(Date, 'now');
  const renewAt = async (seconds: number) => {
    now.mockReturnValue(seconds * 1000);
    await updateInteractionSession();
    return getItem(LocalStoreKey.UserInteractionSessionId);
  };
  await setItem(LocalStoreKey.UserInteractionSessionId, '');
  const first = await renewAt(1000);
  expect(first).toMatch(/^[\da-f-]{36}$/);
  expect(await renewAt(1299)).toBe(first);
  expect(await renewAt(1599)).toBe(first);
  expect(await renewAt(1900)).not.toBe(first);
  now.mockRestore();
});

test('sends an event to the other analytics services when one of them fails', async () => {
  const report = jest.spyOn(crashReports, 'captureException');
  delete customerMessaging.logEvent;
  await multiDestinationLogger({ eventName: 'content-favourited', properties: { id: 'rain' } });
  expect(report.mock.calls).toEqual([
    [new Error('Braze.logCustomEvent is unavailable'), { tags: { destination: 'braze' } }],
  ]);
  expect(tracked.mock.calls).toEqual([['content-favourited', { id: 'rain' }]]);
});

test('uses the device’s time zone for analytics if the user’s profile has none', () => {
  const user = {
    id: 'person-1',
    firstName: 'Maya',
    lastName: null,
    email: null,
    activationDate: null,
    createdAt: null,
    timezone: null,
    focusAreaSelection: null,
    locationData: { id: 'leeds', name: '' },
    departmentData: null,
    userType: { id: 1, name: 'employee' },
    permissions: { value: 'ADMIN' },
    group: {
      clientTier: null,
      groupId: 'group-1',
      groupName: null,
      subdomain: 'harbourpine',
      group: { isHaldenCrestGroup: true },
    },
    abTestCohorts: null,
    isLineManager: false,
  };
  const traits = getUserTraits(user, { timeZone: 'Europe/London', locale: 'en-GB' });
  expect(traits).toMatchObject({
    uuid: 'person-1',
    timezone: 'Europe/London',
    userType: 'employee',
    partner: 'halden-crest',
    accessType: 'admin',
    location: undefined,
    locationId: 'leeds',
    hasSelectedFocusArea: false,
  });
  expect(getUserTraits({ ...user, group: null }, { timeZone: '', locale: '' }).partner).toBeNull();
});
