beforeEach(() => jest.resetModules());
afterEach(() => jest.restoreAllMocks());

test.each([
  ['returns it only once', 1000, ['tevoli:///talk', 'tevoli:///track']],
  ['ignores it after one minute', 60_000, ['tevoli:///track', 'tevoli:///track']],
])('handles the link that was saved for an app restart: %s', async (_name, pause, links) => {
  const { saveLinkToOpenAfterRestart, createStartLinkReader } =
    jest.requireActual<typeof import('./handover')>('./handover');
  await saveLinkToOpenAfterRestart('tevoli:///talk');
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + pause);
  const readLink = createStartLinkReader(
    async () => 'tevoli:///track',
    (link) => link,
  );
  expect([await readLink(), await readLink()]).toEqual(links);
});
