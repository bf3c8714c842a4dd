import { readdirSync } from 'node:fs';

import { testScreens } from './testScreens';

const sections = readdirSync('src/gallery/sections')
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => file.replace('.tsx', '').toLowerCase());

testScreens(Object.fromEntries(sections.map((section) => [section, ({ page }) => page.goto(`/gallery/${section}`)])));
