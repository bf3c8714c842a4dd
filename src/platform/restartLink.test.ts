beforeEach(() => jest.resetModules());
afterEach(() => jest.restoreAllMocks());

test.each([
  ['returns the saved link only once', 1000, ['tevoli:///talk', 'tevoli:///track']],
  ['ignores a link that was saved a minute earlier', 60_000, ['tevoli:///track', 'tevoli:///track']],
])('after the app has restarted itself, %s', async (_name, pause, links) => {
  const { saveLinkToOpenAfterRestart, createInitialLinkReader } =
    jest.requireActual<typeof import('./restartLink')>('./restartLink');
  await saveLinkToOpenAfterRestart('tevoli:///talk');
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + pause);
  const readLink = createInitialLinkReader(
    async () => 'tevoli:///track',
    (link) => link,
  );
  expect([await readLink(), await readLink()]).toEqual(links);
});
