import { LocalStoreKey, getItem, removeItem } from '@/app/localstorage';
import { startSession } from '@/Auth';
import { WEB_DOMAIN } from '@/env';
import { links } from '@/platform/links';
import { cache, client } from '@/state';

import { isReadyRef, navigationRef } from '../NavigationService';
import { handleColdStartDeeplinkState } from './deeplinkState';
import { DEEPLINK_STATE_QUERY } from './deeplinkStateQuery';
import { handleAppLink } from './handleAppLink';
import { getCoachScreen } from './launchLinks';
import { getSubdomain } from './parseLink';

const dispatched: { payload?: { name?: string; params?: object } }[] = [];
const opened = jest.spyOn(links, 'openInAppBrowser').mockResolvedValue();

/** Of the container only what following a link asks for. */
const container = (routeNames: string[]) =>
  ({
    dispatch: (action: (typeof dispatched)[number]) => dispatched.push(action),
    getRootState: () => ({ routeNames }),
  }) as unknown as typeof navigationRef.current;

beforeEach(async () => {
  dispatched.length = 0;
  opened.mockClear();
  cache.restore({});
  isReadyRef.current = true;
  navigationRef.current = container(['Auth']);
  await removeItem(LocalStoreKey.TempSubdomain);
});

const web = (path: string, subdomain = 'harbourpine') => `http://${subdomain}.${WEB_DOMAIN}${path}`;

test.each([
  [web('/track'), 'harbourpine'],
  [web('/track').replace(/:\d+/, ''), 'harbourpine'],
  ['tevoli://harbourpine.tevoli.localhost/register', 'harbourpine'],
  ['tevoli://coach', undefined],
  ['http://example.org/', undefined],
  [`http://${WEB_DOMAIN}/`, undefined],
  [web('/track', 'www'), undefined],
])('the organisation of %s is %s', (link, subdomain) => expect(getSubdomain(link)).toBe(subdomain));

test.each([
  [web('/help', 'www'), web('/help', 'www')],
  [web('/anything?invite_token=a%2Bb%26c'), web('/signup?invite_token=a%2Bb%26c')],
])('%s opens as the web page %s', async (link, page) => {
  await handleAppLink(link);
  expect(opened.mock.calls.map(([url]) => url)).toEqual([page]);
  expect(dispatched).toEqual([]);
  expect(await getItem(LocalStoreKey.TempSubdomain)).toBeNull();
});

test('signed out, a registration link brings its organisation and its token, whatever stands beside it', async () => {
  await handleAppLink(web('/register?registrationToken=abc%3D&utm_source=mail'));
  expect(await getItem(LocalStoreKey.TempSubdomain)).toBe('harbourpine');
  expect(dispatched[0]?.payload).toMatchObject({ name: 'Register', params: { registrationToken: 'abc=' } });
});

test('signed out, the link that confirms a new address waits for the sign-in with its token', async () => {
  await handleAppLink(web('/signin?emailToken=a%2Bb'));
  expect(dispatched[0]?.payload).toMatchObject({
    name: 'SignInToYourOrganisation',
    params: {
      navActionAfterAuth: { payload: { params: { screen: 'Profile', params: { emailToken: 'a+b' } } } },
    },
  });
});

test('signed out, the link of a signed-in screen opens nothing; signed in it opens the screen, unless it is another site’s', async () => {
  await handleAppLink('tevoli:///explore/courses/calm');
  expect(dispatched).toEqual([]);
  await startSession('CREDENTIALS');
  navigationRef.current = container(['App', 'SSOHome']);
  await handleAppLink('https://example.org/explore');
  expect(dispatched).toEqual([]);
  // No browser opens the app's own scheme.
  await handleAppLink('tevoli://support.tevoli.localhost/');
  expect(opened).not.toHaveBeenCalled();
  await handleAppLink('tevoli:///explore/courses/calm');
  expect(dispatched[0]?.payload?.name).toBe('App');
});

test('the link that started the app is followed once after the sign-in', () => {
  const write = (url: string) =>
    client.writeQuery({
      query: DEEPLINK_STATE_QUERY,
      data: { deeplinkState: { __typename: 'DeeplinkState', url } },
    });
  const navigation = { dispatch: (action: object) => dispatched.push(action) };
  write(web('/nowhere'));
  handleColdStartDeeplinkState({ client, navigation });
  expect(dispatched).toHaveLength(0);
  write(web('/track'));
  handleColdStartDeeplinkState({ client, navigation });
  handleColdStartDeeplinkState({ client, navigation });
  expect(dispatched).toHaveLength(1);
});

test.each([
  ['tevoli://coach/voice', { qiro: true, qiroVoice: true }, 'voice'],
  ['tevoli://coach/voice', { qiro: true, qiroVoice: false }, 'chat'],
  [web('/coach'), { qiro: true, qiroVoice: true }, 'chat'],
  ['tevoli://coach', { qiro: false, qiroVoice: true }, undefined],
])('%s with %j opens the %s', (link, coach, expected) => expect(getCoachScreen(link, coach)).toBe(expected));
