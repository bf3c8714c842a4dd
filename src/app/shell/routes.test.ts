type Series = ReactNavigation.RootParamList['Series'];

// What counts here is checked by the compiler.
test('a route that stands in two lists takes its parameters from anywhere', () => {
  const taken: Series = { screen: 'SingleSeries', params: { slug: 'sleep' } };
  // @ts-expect-error -- neither of the two tabs takes it
  const refused: Series = { screen: 'Search' };
  expect([taken, refused]).toHaveLength(2);
});
