import { audioRooms } from '@/platform/audioRooms';
import type { AudioRoom } from '@/platform/contract';
import { crashReports } from '@/platform/crashReports';

import { createVoiceCall } from './createVoiceCall';

const callIn = (room: Partial<AudioRoom>) => {
  jest.spyOn(audioRooms, 'create').mockReturnValueOnce({ ...audioRooms.create(), ...room });
  return createVoiceCall();
};

test('leaving a room that is still opening is no failure', async () => {
  let cancel = () => {};
  const call = callIn({
    join: () => new Promise((_, reject) => (cancel = () => reject(new Error('Cancelled')))),
    leave: async () => cancel(),
  });
  const joining = call.join('token');
  await call.leave();
  await joining;
  expect(call.read().exit).toBe('left');
});

test('a call that cannot begin is reported with its cause', async () => {
  const report = jest.spyOn(crashReports, 'captureException').mockImplementation();
  const cause = new Error('The token has run out');
  await callIn({ join: () => Promise.reject(cause) }).join('token');
  expect(report.mock.calls).toMatchObject([[{ cause }, {}]]);
});
