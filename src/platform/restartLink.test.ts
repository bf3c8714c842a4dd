beforeEach(() => jest.resetModules());
afterEach(() => jest.restoreAllMocks());

test.each([
  ['returns the link that was saved for a restart only at its first call', 1000, ['tevoli:///talk', 'tevoli:///track']],
  ['ignores a link that was saved for a restart a minute ago', 60_000, ['tevoli:///track', 'tevoli:///track']],
])('the launch link reader %s', async (_name, pause, links) => {
  const { saveLinkToOpenAfterRestart, createLaunchLinkReader } =
    jest.requireActual<typeof import('./restartLink')>('./restartLink');
  await saveLinkToOpenAfterRestart('tevoli:///talk');
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + pause);
  const readLink = createLaunchLinkReader(
    async () => 'tevoli:///track',
    (link) => link,
  );
  expect([await readLink(), await readLink()]).toEqual(links);
});
