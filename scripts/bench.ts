import { execSync } from 'node:child_process';
import { gzipSync } from 'node:zlib';

import { type BrowserContextOptions, chromium, devices, type Page } from '@playwright/test';

import { startBackend } from '../backend/server';
import { signIn } from '../e2e/signIn';
import { browserPath } from './browser';
import { webBuild } from './webBuild';

const STARTS = 5;
const SLOWED = 4;

const isSignedOut = (page: Page) => page.getByRole('button', { name: 'Create an account' }).waitFor();
const isHome = (page: Page) => page.getByText(/Maya/).waitFor();

/** Screens with lists to scroll: their name, and how to get there from Home. */
const screens: Record<string, (page: Page) => Promise<unknown>> = {
  Home: isHome,
  'Cards of the gallery': async (page) => {
    await page.goto(new URL('/gallery/cards', page.url()).href);
    await page.getByText('Wind down 1', { exact: true }).waitFor();
    await page.waitForTimeout(2000); // until what loads late is there
  },
};

const median = (values: number[]) => Math.round(values.toSorted((one, other) => one - other)[values.length >> 1]!);

async function main() {
  execSync(webBuild.command, { stdio: 'pipe', env: { ...process.env, ...webBuild.env } });
  const { origin, stop } = await startBackend({ port: 0, app: { folder: webBuild.folder } });
  const browser = await chromium.launch({ executablePath: browserPath() });

  /** Starts the app with empty browser caches, on a slow phone. */
  async function start(storageState: BrowserContextOptions['storageState'], isReady: typeof isHome) {
    const context = await browser.newContext({ ...devices['Pixel 7'], storageState });
    const page = await context.newPage();
    const chrome = await context.newCDPSession(page);
    await chrome.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    const scripts: Promise<Buffer>[] = [];
    page.on('response', (response) => {
      if (response.request().resourceType() === 'script') scripts.push(response.body());
    });
    await page.goto(origin);
    await isReady(page);
    const time = await page.evaluate(() => performance.now());
    const sizes = (await Promise.all(scripts)).map((script) => gzipSync(script).length);
    await chrome.send('HeapProfiler.collectGarbage');
    const { usedSize } = await chrome.send('Runtime.getHeapUsage');
    return { context, page, time, script: sizes.reduce((sum, size) => sum + size, 0), heap: usedSize };
  }

  /** The medians of several cold starts. */
  async function measureStarts(...how: Parameters<typeof start>) {
    const runs: Awaited<ReturnType<typeof start>>[] = [];
    for (let run = 0; run < STARTS; run++) {
      const started = await start(...how);
      runs.push(started);
      await started.context.close();
    }
    return {
      'time (ms)': median(runs.map(({ time }) => time)),
      'script (KB, gzip)': median(runs.map(({ script }) => script / 1000)),
      'heap (MB)': median(runs.map(({ heap }) => heap / 1_000_000)),
    };
  }

  async function countLongFrames(page: Page) {
    const long = await page.evaluateHandle(() => {
      const frames: PerformanceEntry[] = [];
      const observer = new PerformanceObserver((list) => frames.push(...list.getEntries()));
      observer.observe({ type: 'long-animation-frame' });
      return frames;
    });
    await page.mouse.move(200, 400);
    for (let turn = 0; turn < 40; turn++) {
      await page.mouse.wheel(0, 300);
      await page.waitForTimeout(50);
    }
    return long.evaluate((frames) => frames.length);
  }

  const fresh = await start(undefined, isSignedOut);
  await signIn(fresh.page);
  await isHome(fresh.page);
  await fresh.page.waitForTimeout(5000); // until the cache is stored
  const signedIn = await fresh.context.storageState({ indexedDB: true });

  console.table({
    'First screen, signed out': await measureStarts(undefined, isSignedOut),
    'Home, signed in': await measureStarts(signedIn, isHome),
  });

  const frames: Record<string, { 'frames over 50 ms': number }> = {};
  for (const [name, open] of Object.entries(screens)) {
    const { page, context } = await start(signedIn, isHome);
    await open(page);
    frames[name] = { 'frames over 50 ms': await countLongFrames(page) };
    await context.close();
  }
  console.table(frames);

  await browser.close();
  await stop();
}

void main();
