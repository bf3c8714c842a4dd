import { WEB_DOMAIN } from '@/env';

import { getPath } from './getPath';
import { getPathFromAppLink } from './linkingOptions';

test.each([
  ['/sos?utm_source=mail', '/help?utm_source=mail'],
  ['sos', '/help'],
  ['/tools/sleep/rain?utm_source=mail', 'shorts/rain?utm_source=mail'],
  ['/tools/daily-boost/today', '/shorts/daily-boost/today'],
  ['/tools/sleep', '/explore'],
  ['/tools', '/explore'],
  ['/courses/calm', '/explore/courses/calm'],
  ['/series/calm?referrer=mail', '/explore/courses/calm?referrer=mail'],
  ['/Series/calm/#progress', '/explore/courses/calm/#progress'],
  ['/series', '/explore'],
  ['/courses/', '/explore'],
  ['/explore/courses/?utm_source=mail', '/explore'],
  ['/tools/sleep/?utm_source=mail', '/explore'],
  ['/signin?token=a%2Bb', '/signinwithtoken?token=a%2Bb'],
  ['/signin?emailToken=x', '/profile?emailToken=x'],
  ['/signin', '/signin'],
  ['/tevoliindex/scores', '/track'],
  ['/track#wellbeing', '/track'],
  ['/track#moods', '/track#moods'],
  ['/explore/courses/calm', '/explore/courses/calm'],
  ['/explore/sleep-series', '/explore/sleep-series'],
  ['/shorts/breathing-tools', '/shorts/breathing-tools'],
])('converts the link path %s to the app path %s', (old, path) => {
  expect(getPath(old)).toBe(path);
});

test.each([
  ['tevoli://tevoli/track', 'track'],
  ['tevoli:///shorts/rain', '/shorts/rain'],
  ['tevoli://coach/voice', 'coach/voice'],
  [`http://harbourpine.${WEB_DOMAIN}/track#moods`, '/track#moods'],
  ['tevoli://harbourpine.tevoli.localhost/register', '/register'],
  [`http://example.org/?u=http://harbourpine.${WEB_DOMAIN}/`, undefined],
])('reads the path from the app link %s: %s', (link, path) => {
  expect(getPathFromAppLink(link)).toBe(path);
});
