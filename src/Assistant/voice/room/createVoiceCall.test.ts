import { audioRooms } from '@/platform/audioRooms';

import { createVoiceCall } from './createVoiceCall';

test('leaving a room that is still opening is no failure', async () => {
  let cancel = () => {};
  jest.spyOn(audioRooms, 'create').mockReturnValue({
    ...audioRooms.create(),
    join: () => new Promise((_, reject) => (cancel = () => reject(new Error('Cancelled')))),
    leave: async () => cancel(),
  });
  const call = createVoiceCall();
  const joining = call.join('token');
  await call.leave();
  await joining;
  expect(call.read().exit).toBe('left');
});
