type Help = ReactNavigation.RootParamList['Help'];

// What counts here is checked by the compiler.
test('a route that stands in two lists takes the parameters of either', () => {
  const taken: Help[] = [undefined, { redirect: true }];
  // @ts-expect-error -- neither of the two screens takes it
  const refused: Help = { id: 'sleep' };
  expect([...taken, refused]).toHaveLength(3);
});
