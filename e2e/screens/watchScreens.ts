import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { expect, type Fixtures, test } from '../journey';
import { findFaults } from './findFaults';

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

interface Form {
  size: { width: number; height: number };
  textSize?: string;
  /** Where it is named, colours are looked at, and what a screen reader gets. */
  colorScheme?: 'light' | 'dark';
}

const phone = { width: 390, height: 844 };
const forms: Record<string, Form> = {
  phone: { size: phone, colorScheme: 'light' },
  'in the dark': { size: phone, colorScheme: 'dark' },
  'small phone': { size: { width: 320, height: 568 } },
  'large text': { size: phone, textSize: '200%' },
  sideways: { size: { width: 844, height: 390 } },
  tablet: { size: { width: 834, height: 1112 } },
};

/**
 * Runs in the page until nothing has moved for a while. Counted in frames, since on a busy machine the next step of a
 * motion may take its time. Some loaders never rest.
 */
const settle = () =>
  new Promise<void>((resolve) => {
    let frames = 0;
    let stillFrames = 0;
    const observer = new MutationObserver(() => (stillFrames = 0));
    observer.observe(document, { subtree: true, childList: true, attributes: true });
    const count = () => {
      frames += 1;
      stillFrames += 1;
      if (stillFrames < 12 && frames < 120) {
        requestAnimationFrame(count);
        return;
      }
      observer.disconnect();
      resolve();
    };
    requestAnimationFrame(count);
  });

async function savePictures(page: Page, name: string, pictures: string[]) {
  const sheet = await page.context().newPage();
  const images = pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`);
  await sheet.setContent(
    `<body style="display: flex; flex-wrap: wrap; align-items: start; gap: 8px; width: 1690px">${images.join('')}`,
  );
  await sheet.locator('body').screenshot({ path: `dist/screens/${name.replace(/[?:/]/g, '')}.png` });
}

export type Journey = Fixtures & { page: Page };

/** Looks at screens in all the forms that a device may give them. Each is listed by a text on it, with the way there. */
export const watchScreens = (screens: Record<string, (journey: Journey) => Promise<unknown>>) => {
  for (const [name, open] of Object.entries(screens)) {
    test(`“${name}” can be read and pressed on every device`, async ({ page, world, openSignedIn, expectedErrors }) => {
      await page.addInitScript(() => {
        // The blank page between two journeys may store nothing.
        if (origin !== 'null') localStorage.setItem('settings/inAppColorSchemePreference', 'system');
      });
      // A player's waves would never come to rest.
      await page.emulateMedia({ reducedMotion: 'reduce' });
      await open({ page, world, openSignedIn, expectedErrors });
      await expect(page.getByText(name).filter({ visible: true }).first()).toBeVisible();
      await page.evaluate(axe);

      const pictures: string[] = [];
      const found = new Map<string, string[]>();
      for (const [form, { size, textSize = 'auto', colorScheme }] of Object.entries(forms)) {
        await page.setViewportSize(size);
        await page.emulateMedia({ colorScheme: colorScheme ?? 'light' });
        await page.evaluate((value) => document.documentElement.style.setProperty('text-size-adjust', value), textSize);
        await page.evaluate(settle);
        if (colorScheme || process.env.PICTURES) pictures.push((await page.screenshot()).toString('base64'));
        for (const fault of await page.evaluate(findFaults, colorScheme && pictures.at(-1))) {
          found.set(fault, [...(found.get(fault) ?? []), form]);
        }
      }
      if (process.env.PICTURES) await savePictures(page, name, pictures);

      expect([...found].map(([fault, where]) => `${fault} (${where.join(', ')})`)).toEqual([]);
    });
  }
};
