import { productAnalytics } from '@/platform/productAnalytics';

import { createTrackingAndNavigationHandler } from './notificationEvents';

const tracked = jest.spyOn(productAnalytics, 'track').mockImplementation();

interface Case {
  data?: Record<string, string>;
  campaign: Record<string, string | undefined>;
  opened: string[];
}

test.each<Case>([
  {
    data: { ' URL ': '/explore', Url: '/signin?token=secret', NAME: 'Spring', other: 'x', notificationId: '7' },
    campaign: { url: '/signin', name: 'Spring', notificationId: '7', body: 'Take a breath.' },
    opened: ['/signin?token=secret'],
  },
  { data: { sensitive: 'true', url: '' }, campaign: { url: '', body: undefined, title: 'Hello' }, opened: [] },
  {
    data: { Sensitive: 'true', NotificationId: '7' },
    campaign: { body: 'Take a breath.', notificationId: undefined },
    opened: [],
  },
  { data: undefined, campaign: { url: undefined, body: 'Take a breath.' }, opened: [] },
])('tracks a press on a notification that contains this data: $data', ({ data, campaign, opened }) => {
  tracked.mockClear();
  const links: string[] = [];
  const handle = createTrackingAndNavigationHandler(async (link) => links.push(link));
  handle(null);
  handle({ messageId: 'm-1', notification: { title: 'Hello', body: 'Take a breath.' }, data });
  expect(links).toEqual(opened);
  expect(tracked).toHaveBeenCalledTimes(1);
  expect(tracked.mock.calls[0]).toMatchObject([
    'Push Notification Tapped',
    {
      action: 'Open',
      campaign: { medium: 'Push', source: 'Firebase Cloud Messaging', providerId: 'm-1', ...campaign },
    },
  ]);
});
