import { describeTool, type PlayerTool } from './describeTool';

const tool: PlayerTool = {
  id: 'rain',
  categories: [
    { id: 'old-calm', slug: 'calm' },
    { id: 'old-sleep', slug: 'sleep' },
  ],
};
const exploreCategory = { id: 'new-sleep', slug: 'sleep' };
const dailyBoost = { id: 'boost', slug: 'daily-boost' };

test.each<[name: string, tool: PlayerTool, ids: object]>([
  ['the one it was chosen under', tool, { categoryId: 'old-sleep', exploreCategoryId: null, isDailyBoost: false }],
  [
    'the one of today’s catalogue',
    { ...tool, exploreCategory },
    { categoryId: null, exploreCategoryId: 'new-sleep', isDailyBoost: false },
  ],
  [
    'none for a daily boost',
    { ...tool, exploreCategory, categories: [dailyBoost, ...(tool.categories ?? [])] },
    { categoryId: null, exploreCategoryId: null, isDailyBoost: true },
  ],
  [
    'the usual one when it was a daily boost once',
    { ...tool, categories: [...(tool.categories ?? []), dailyBoost] },
    { categoryId: 'old-sleep', exploreCategoryId: null, isDailyBoost: false },
  ],
])('a report names one category: %s', (_name, one, ids) => {
  const { activity, trackingProps } = describeTool(one, { tool: 'rain', category: 'sleep' });
  expect(activity).toEqual({ toolId: 'rain', ...ids });
  expect(trackingProps).toMatchObject(ids);
});
