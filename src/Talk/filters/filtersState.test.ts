import { filtersReducer, noFilters } from './filtersState';

test('an option chosen again is given up, whatever its label, and the others keep their order', () => {
  const choose = (state: typeof noFilters, value: string, label = value) =>
    filtersReducer(state, { type: 'toggle', category: 'languages', option: { value, label } });
  const chosen = ['en', 'zh', 'zh-HK'].reduce((state, value) => choose(state, value), noFilters);
  expect(choose(chosen, 'zh', 'Mandarin').languages.map(({ value }) => value)).toEqual(['en', 'zh-HK']);
  expect(filtersReducer(chosen, { type: 'clear' })).toEqual(noFilters);
});
