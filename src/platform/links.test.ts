import { links } from './links';

test.each(['javascript:alert(1)', ' JavaScript:alert(1)', 'data:text/html,<script>', 'market://details'])(
  'refuses to open the link %s in a browser',
  async (link) => {
    expect(await links.canOpen(link)).toBe(false);
    await expect(links.open(link)).rejects.toThrow();
    await expect(links.openInAppBrowser(link, { toolbar: '', controls: '' })).rejects.toThrow();
  },
);
