import { connectAppToTestBackend } from '../../backend/jest/connectAppToTestBackend';
import { client } from '@/state';

import { getSubdomain } from './getSubdomain';

test("returns an error instead of rejecting when an organisation can't be loaded", async () => {
  const world = await connectAppToTestBackend();
  expect(await getSubdomain('nowhere', client)).toEqual({ error: 'UnrecognisedSubdomain' });
  expect(await getSubdomain('harbourpine', client)).toMatchObject({ data: { groupName: 'Harbour & Pine' } });

  await world.setFaults({ status: 400 });
  expect(await getSubdomain('harbourpine', client)).toMatchObject({ data: { groupName: 'Harbour & Pine' } });
  expect(await getSubdomain('quietfield', client)).toEqual({ error: 'NetworkTimedOut' });
});
