import type { Locator } from '@playwright/test';

export async function swipeNotificationAway(notice: Locator) {
  const { mouse } = notice.page();
  await notice.hover();
  await mouse.down();
  await mouse.move(380, 40, { steps: 5 });
  await mouse.up();
}
