import { expect, test } from './journey';
test('try', async ({ page, world, openSignedIn, expectedErrors }) => {
  expectedErrors.push(/./);
  await page.addInitScript(() => {
    const log: unknown[] = ((window as any).log = []);
    const note = (...entry: unknown[]) => log.push([Math.round(performance.now()), ...entry]);
    for (const type of ['mousedown', 'mouseup', 'click', 'mousemove']) addEventListener(type, (e) => { const el = e.target as HTMLElement; note(type, (e as MouseEvent).pageX, (e as MouseEvent).pageY, Math.round(e.timeStamp), el.getAttribute?.('aria-label') ?? el.outerHTML?.slice(0, 40)); }, true);
    let was = '';
    new MutationObserver(() => { const now = [Boolean(document.querySelector('[role=dialog]')), [...document.querySelectorAll('[style*="width: 60px"]')].map((e) => e.getAttribute('style')).join('|')].join(); if (now !== was) note('dialog, shield', now); was = now; }).observe(document, { subtree: true, childList: true, attributes: true });
  });
  await world.changePerson('person-maya', { supportCountryId: 'GB' });
  await openSignedIn();
  await page.getByRole('tab', { name: 'Call' }).click();
  await page.getByRole('button', { name: 'Button to go to Talk to somebody now' }).click();
  await expect(page.getByText('you work for harbourpine')).toBeVisible();
  await world.setFaults({ status: 503 });
  await page.getByRole('button', { name: 'Open contacts list' }).dblclick();
  await page.waitForTimeout(1500);
  const isOpen = await page.getByRole('dialog').isVisible();
  if (!isOpen) throw new Error(await page.evaluate(() => (window as any).log.slice(-14).map((l: unknown) => JSON.stringify(l)).join('\n')));
});
