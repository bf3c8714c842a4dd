import { readdirSync } from 'node:fs';

import { watchScreens } from './watchScreens';

const sections = readdirSync('src/gallery/sections')
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => file.replace('.tsx', '').toLowerCase());

watchScreens(Object.fromEntries(sections.map((section) => [section, ({ page }) => page.goto(`/gallery/${section}`)])));
