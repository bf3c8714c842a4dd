import { expect, type Page } from '@playwright/test';

import { pressLikeHands } from './pressing';
import { openSignedIn } from './signedInDevice';
import { test as base, type WorldFixtures } from './world';

export interface Fixtures extends WorldFixtures {
  /** Opens the app where somebody signed in earlier, Maya if nobody is named. */
  openSignedIn: (address?: string, personId?: string) => Promise<void>;
}

/** The flag client sets a header that browsers keep to themselves, and gets on without it. */
const HARMLESS = /unsafe header "user-agent"/;

/** A browser says so only where a journey takes the connection away, before an answer or in the middle of one. */
const DISCONNECTED = /ERR_(INTERNET_DISCONNECTED|CONTENT_LENGTH_MISMATCH|INCOMPLETE_CHUNKED_ENCODING)/;

/** What is only read out is on the page for a moment too, and nobody sees it there. */
const overlookReadOut = (page: Page) => {
  const { getByText } = Object.getPrototypeOf(page) as Page;
  page.getByText = (...text) => getByText.apply(page, text).and(page.locator(':not(body > [aria-live] > p)'));
};

export const test = base.extend<Fixtures>({
  openSignedIn: ({ page, world }, use) =>
    use((address = '/home', personId = 'person-maya') => openSignedIn(page, world, address, personId)),
  userAgent: ({ world, userAgent }, use) => use(world.userAgent(userAgent ?? '')),
  page: async ({ page, context }, use) => {
    // Or the way back would lead into the journey before.
    const session = await context.newCDPSession(page);
    await session.send('Page.resetNavigationHistory');
    await session.detach();
    await pressLikeHands(page);
    overlookReadOut(page);
    await use(page);
  },
  context: async ({ context, expectedErrors }, use) => {
    const errors: string[] = [];
    context.on('weberror', (event) => errors.push(String(event.error())));
    context.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    await use(context);
    // The next journey gets this context too, and Playwright leaves these as they are.
    await Promise.all([context.setOffline(false), context.clearPermissions()]);
    const known = [HARMLESS, ...expectedErrors];
    // The client of the analytics complains of it, too, and so does what was to be loaded at that moment.
    if (errors.some((error) => DISCONNECTED.test(error))) {
      known.push(DISCONNECTED, /Failed to fetch/, /Loading module \S+ failed/);
    }
    expect(errors.filter((error) => !known.some((expected) => expected.test(error)))).toEqual([]);
  },
});

export { expect };
