import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { expect, type BrowserTestFixtures, test } from '../journey';
import { findLayoutAndAccessibilityFaults } from './findLayoutAndAccessibilityFaults';

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

interface TestedDevice {
  size: { width: number; height: number };
  textSize?: string;
  /** Light by default. Contrast and accessibility are only checked on devices that set a colour scheme here. */
  colorScheme?: 'light' | 'dark';
}

const phone = { width: 390, height: 844 };
const devices: Record<string, TestedDevice> = {
  phone: { size: phone, colorScheme: 'light' },
  'dark mode': { size: phone, colorScheme: 'dark' },
  'small phone': { size: { width: 320, height: 568 } },
  'large text': { size: phone, textSize: '200%' },
  landscape: { size: { width: 844, height: 390 } },
  tablet: { size: { width: 834, height: 1112 } },
};

/**
 * Runs in the page and resolves once the DOM hasn't changed for 12 frames. Counts frames, because animations are slower
 * on a busy machine. Stops after 120 frames, because some loading indicators never stop.
 */
const waitUntilStill = () =>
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

async function saveScreenshots(page: Page, name: string, screenshots: string[]) {
  const sheet = await page.context().newPage();
  const images = screenshots.map((screenshot) => `<img src="data:image/png;base64,${screenshot}">`);
  await sheet.setContent(
    `<body style="display: flex; flex-wrap: wrap; align-items: start; gap: 8px; width: 1690px">${images.join('')}`,
  );
  await sheet.locator('body').screenshot({ path: `dist/screens/${name.replace(/[?:/]/g, '')}.png` });
}

export type ScreenTestFixtures = BrowserTestFixtures & { page: Page };

/** Creates a test for each screen. The function opens the screen, and the key is a text that must then be visible. */
export const testScreens = (screens: Record<string, (journey: ScreenTestFixtures) => Promise<unknown>>) => {
  for (const [name, open] of Object.entries(screens)) {
    test(`shows no layout or accessibility faults on the screen with the text “${name}”`, async ({
      page,
      world,
      openSignedIn,
      expectedErrors,
    }) => {
      await page.addInitScript(() => {
        // This script also runs on `about:blank`, which has no storage.
        if (origin !== 'null') localStorage.setItem('settings/inAppColorSchemePreference', 'system');
      });
      // Disables animations, because the audio player's animation never stops.
      await page.emulateMedia({ reducedMotion: 'reduce' });
      await open({ page, world, openSignedIn, expectedErrors });
      await expect(page.getByText(name).filter({ visible: true }).first()).toBeVisible();
      await page.evaluate(axe);

      const screenshots: string[] = [];
      const faults = new Map<string, string[]>();
      for (const [device, { size, textSize = 'auto', colorScheme }] of Object.entries(devices)) {
        await page.setViewportSize(size);
        await page.emulateMedia({ colorScheme: colorScheme ?? 'light' });
        await page.evaluate((value) => document.documentElement.style.setProperty('text-size-adjust', value), textSize);
        await page.evaluate(waitUntilStill);
        if (colorScheme || process.env.PICTURES) screenshots.push((await page.screenshot()).toString('base64'));
        for (const fault of await page.evaluate(findLayoutAndAccessibilityFaults, colorScheme && screenshots.at(-1))) {
          faults.set(fault, [...(faults.get(fault) ?? []), device]);
        }
      }
      if (process.env.PICTURES) await saveScreenshots(page, name, screenshots);

      expect([...faults].map(([fault, names]) => `${fault} (${names.join(', ')})`)).toEqual([]);
    });
  }
};
