import { expect, test } from './journey';

const sizes = { phone: { width: 390, height: 844 }, tablet: { width: 834, height: 1112 } };

for (const [device, viewport] of Object.entries(sizes)) {
  test(`the gallery on a ${device}, photographed`, async ({ page }, { attach }) => {
    await page.setViewportSize(viewport);
    await page.goto('/gallery');
    const buttons = page.getByRole('button');
    await expect(buttons.first()).toBeVisible();
    // The first one changes the colours.
    const names = (await buttons.allInnerTexts()).slice(1);
    for (const scheme of ['light', 'dark']) {
      for (const name of names) {
        await page.goto(`/gallery/${name}`);
        await expect(page.getByRole('heading', { name, exact: true })).toBeVisible();
        await expect(page.getByText('Something went wrong')).toHaveCount(0);
        await attach(`${name}-${scheme}-${device}.png`, { body: await page.screenshot(), contentType: 'image/png' });
      }
      await page
        .getByRole('button', { name: 'dark' })
        .click({ timeout: 1000 })
        .catch(() => undefined);
    }
  });
}
