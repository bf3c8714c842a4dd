import { audioPlayer } from '@/platform/audioPlayer';

import { createAudioPlayback } from './createAudioPlayback';
import { FakeAudio, installFakeAudio } from './fakeAudio';
import { getAudioPlayerTrack } from './track';

installFakeAudio();

const settle = () => new Promise(process.nextTick);

const open = async (name: string, isRefreshing = false) => {
  let bringAddress = () => {};
  const playback = createAudioPlayback({
    track: getAudioPlayerTrack(`https://cdn.example/${name}?old`, name),
    renewAddress: () => new Promise((resolve) => (bringAddress = () => resolve(`https://cdn.example/${name}?new`))),
    isRefreshing,
    options: { autoplay: true },
    handlers: {},
  });
  const close = playback.open();
  await settle();
  return {
    ...playback,
    close,
    async renew() {
      bringAddress();
      await settle();
    },
  };
};

test('what waited for a press so long that its token has run out plays with a new one', async () => {
  FakeAudio.isStartRefused = true;
  const { play, renew, close } = await open('rain');
  FakeAudio.latest.receive(60);
  FakeAudio.isStartRefused = false;
  await play();
  FakeAudio.latest.tell('error');
  await renew();
  expect(FakeAudio.latest).toMatchObject({ src: 'https://cdn.example/rain?new', paused: false });
  close();
});

test('what was closed stays silent when its new token comes', async () => {
  const { renew, close } = await open('rain', true);
  FakeAudio.latest.tell('error');
  close();
  await renew();
  expect(audioPlayer.loadedTrack()).toBeNull();
});

test('a sound that was still loading when another screen took the player waits for a press', async () => {
  const first = await open('rain', true);
  FakeAudio.latest.tell('error');
  const second = await open('bells');
  FakeAudio.latest.receive(60);
  await first.renew();
  expect(audioPlayer.loadedTrack()?.title).toBe('bells');
  second.close();

  expect(first.read().phase).toBe('paused');
  await first.play();
  expect(FakeAudio.latest).toMatchObject({ src: 'https://cdn.example/rain?old', paused: false });
  first.close();
});
