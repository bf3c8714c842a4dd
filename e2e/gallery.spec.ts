import { expect, test } from './journey';

const sizes = { phone: { width: 390, height: 844 }, tablet: { width: 834, height: 1112 } };

for (const [device, viewport] of Object.entries(sizes)) {
  test(`the gallery on a ${device}, photographed`, async ({ page }, testInfo) => {
    await page.setViewportSize(viewport);
    await page.goto('/gallery');
    const buttons = page.getByRole('button');
    await expect(buttons.first()).toBeVisible();
    // The first one changes the colours.
    const labels = await buttons.evaluateAll((all) => all.map((button) => button.getAttribute('aria-label') ?? ''));
    const names = labels.slice(1);
    for (const scheme of ['light', 'dark']) {
      for (const name of names) {
        await page.goto(`/gallery/${name}`);
        await expect(page.getByRole('heading', { name, exact: true })).toBeVisible();
        await testInfo.attach(`${name}-${scheme}-${device}.png`, {
          body: await page.screenshot(),
          contentType: 'image/png',
        });
      }
      await page
        .getByRole('button', { name: 'dark' })
        .click({ timeout: 1000 })
        .catch(() => undefined);
    }
  });
}
