import { act, renderHook } from '@testing-library/react-native';

import { CDN_BASE_URL } from '@/env';
import { audioPlayer } from '@/platform/audioPlayer';
import type { AudioTrack } from '@/platform/contract';

import { FakeAudio, installFakeAudio } from './fakeAudio';
import { getAudioPlayerTrack } from './track';
import { useAudioPlayer } from './useAudioPlayer';

installFakeAudio();

beforeEach(() => {
  jest.useFakeTimers();
  FakeAudio.isStartRefused = false;
});

const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

const open = async (address = 'https://cdn.example/rain.mp3?old', title = 'Rain', isRefreshing = false) => {
  const told: [name: string, position: number, duration: number][] = [];
  const tell = (name: string) => (time?: { position: number; duration: number }) =>
    void told.push([name, time?.position ?? 0, time?.duration ?? 0]);
  const handlers = {
    onPlay: tell('play'),
    onResume: tell('resume'),
    onPause: tell('pause'),
    onReplay: tell('replay'),
    onComplete: tell('complete'),
    onAudioHasLooped: tell('looped'),
    onEndSeek: tell('seek'),
    onBufferStart: tell('buffering'),
    onError: tell('error'),
  };
  const hook = renderHook(
    ({ track }: { track: AudioTrack }) =>
      useAudioPlayer({
        track,
        renewAddress: async () => 'https://cdn.example/rain.mp3?renewed',
        isRefreshing,
        options: { autoplay: true },
        handlers,
      }),
    {
      initialProps: { track: getAudioPlayerTrack(address, title) },
    },
  );
  await wait(0);
  return { ...hook, told, player: () => hook.result.current, status: () => hook.result.current.status };
};

test('a track starts by itself, and every later start is another call', async () => {
  const { player, status, told } = await open();
  expect(status()).toMatchObject({ loading: true, playing: false, duration: 1 });

  await act(async () => FakeAudio.latest.receive(125.9));
  await wait(1);
  expect(status()).toMatchObject({ loading: false, playing: true, duration: 125 });

  FakeAudio.latest.currentTime = 12.2;
  await act(() => player().pause());
  await act(() => player().play());
  expect(told).toEqual([
    ['play', 0, 1],
    ['pause', 13, 125],
    ['resume', 13, 125],
  ]);
});

test('a refused start, and a pause on the lock screen, leave a play button and call nobody', async () => {
  FakeAudio.isStartRefused = true;
  const { player, status, told } = await open();
  await act(async () => FakeAudio.latest.receive(60));
  expect(status()).toMatchObject({ loading: false, playing: false });

  FakeAudio.isStartRefused = false;
  await act(() => player().play());
  expect(status().playing).toBe(true);
  await act(async () => FakeAudio.latest.pause());
  expect(status()).toMatchObject({ loading: false, playing: false });
  expect(told.map(([name]) => name)).toEqual(['play', 'resume']);
});

test('a loop that was switched on while it played begins anew at each end', async () => {
  const { player, status, told } = await open();
  await act(async () => FakeAudio.latest.receive(60));
  act(() => player().enableLoopAudio());
  await act(async () => FakeAudio.latest.finish());
  expect(FakeAudio.latest).toMatchObject({ currentTime: 0, paused: false });
  expect(status().ended).toBe(false);

  act(() => player().disableLoopAudio());
  await act(async () => FakeAudio.latest.finish());
  expect(status()).toMatchObject({ ended: true, playing: false });
  await act(() => player().replay());
  expect(status()).toMatchObject({ ended: false, playing: true });
  expect(told).toEqual([
    ['play', 0, 1],
    ['complete', 60, 60],
    ['looped', 0, 0],
    ['complete', 60, 60],
    ['replay', 60, 60],
  ]);
});

test('a new token loads nothing anew, a new title does', async () => {
  const { rerender, unmount } = await open();
  await act(async () => FakeAudio.latest.receive(60));
  FakeAudio.latest.currentTime = 30;
  rerender({ track: getAudioPlayerTrack('https://cdn.example/rain.mp3?new', 'Rain') });
  await wait(1);
  expect(FakeAudio.latest).toMatchObject({ currentTime: 30, src: 'https://cdn.example/rain.mp3?old' });

  rerender({ track: getAudioPlayerTrack('https://cdn.example/bells.mp3', 'Bells') });
  await wait(0);
  expect(FakeAudio.latest).toMatchObject({ paused: false, src: 'https://cdn.example/bells.mp3' });
  unmount();
  expect(audioPlayer.state.current()).toBe('none');
});

test('what has played goes on with a new token, once, and stays paused if it was', async () => {
  const { status, player } = await open();
  await act(async () => FakeAudio.latest.receive(60));
  FakeAudio.latest.currentTime = 30;
  await wait(1);
  await act(async () => FakeAudio.latest.tell('error'));
  const renewed = { currentTime: 30, src: 'https://cdn.example/rain.mp3?renewed' };
  expect(FakeAudio.latest).toMatchObject({ ...renewed, paused: false });

  await act(async () => FakeAudio.latest.receive(60));
  FakeAudio.latest.currentTime = 40;
  await wait(1);
  await act(() => player().pause());
  await act(async () => FakeAudio.latest.tell('error'));
  await act(async () => FakeAudio.latest.receive(60));
  expect(FakeAudio.latest).toMatchObject({ ...renewed, currentTime: 40, paused: true });
  expect(status()).toMatchObject({ loading: false, playing: false });

  const quiet = jest.spyOn(console, 'error').mockImplementation();
  await expect(async () => act(async () => FakeAudio.latest.tell('error'))).rejects.toThrow('playback failed');
  quiet.mockRestore();
});

test('a press of play isn’t lost when the sound fails at the same moment', async () => {
  const { status, player, told } = await open();
  await act(async () => FakeAudio.latest.receive(60));
  FakeAudio.latest.currentTime = 30;
  await wait(1);
  await act(() => player().pause());
  await act(async () => {
    FakeAudio.latest.tell('error');
    await player().play();
  });
  await act(async () => FakeAudio.latest.receive(60));
  expect(FakeAudio.latest).toMatchObject({ currentTime: 30, src: 'https://cdn.example/rain.mp3?renewed' });
  expect(status()).toMatchObject({ loading: false, playing: true });
  expect(told.map(([name]) => name)).toEqual(['play', 'pause', 'resume']);
});

test('a token of before is renewed without a word, and what fails with the new one is told once', async () => {
  const { told } = await open('https://cdn.example/rain.mp3?old', 'Rain', true);
  await act(async () => FakeAudio.latest.tell('error'));
  expect(FakeAudio.latest).toMatchObject({ src: 'https://cdn.example/rain.mp3?renewed', paused: false });
  expect(told).toEqual([['play', 0, 1]]);

  const quiet = jest.spyOn(console, 'error').mockImplementation();
  await expect(async () => act(async () => FakeAudio.latest.tell('error'))).rejects.toThrow('playback failed');
  quiet.mockRestore();
  expect(told.map(([name]) => name)).toEqual(['play', 'error']);
});

test('a second screen takes the player over, keeps it when the first goes, and can give it back', async () => {
  const first = await open();
  await act(async () => FakeAudio.latest.receive(60));
  FakeAudio.latest.currentTime = 20;
  await wait(1);

  const second = await open('https://cdn.example/bells.mp3', 'Bells');
  await act(async () => FakeAudio.latest.receive(90));
  expect([first.status().playing, second.status().playing]).toEqual([false, true]);
  await act(async () => FakeAudio.latest.finish());
  expect(first.told.map(([name]) => name)).toEqual(['play']);

  second.unmount();
  await act(() => first.player().play());
  expect(FakeAudio.latest).toMatchObject({ currentTime: 20, paused: false, src: 'https://cdn.example/rain.mp3?old' });

  const third = await open('https://cdn.example/sea.mp3', 'Sea');
  first.unmount();
  expect(audioPlayer.loadedTrack()?.title).toBe('Sea');
  third.unmount();
});

test('a short stall is told and not shown', async () => {
  const { status, told } = await open();
  await act(async () => FakeAudio.latest.receive(60));
  await act(async () => FakeAudio.latest.tell('waiting', { readyState: 2 }));
  await wait(0.1);
  expect(status()).toMatchObject({ playing: true, buffering: false });
  await wait(0.2);
  expect(status()).toMatchObject({ playing: false, buffering: true });
  expect(told.at(-1)?.[0]).toBe('buffering');
});

test.each([
  ['an address without a path', `${CDN_BASE_URL}null`, false, 'no source was provided'],
  ['a broken file', 'https://cdn.example/broken.mp3', false, 'playback failed'],
  ['an old address without a newer one', 'https://cdn.example/rain.mp3?renewed', true, 'playback failed'],
])('%s reaches the boundary at once', async (_name, address, isRefreshing, message) => {
  const quiet = jest.spyOn(console, 'error').mockImplementation();
  await expect(async () => {
    await open(address, 'Rain', isRefreshing);
    await act(async () => FakeAudio.latest.tell('error'));
  }).rejects.toThrow(message);
  quiet.mockRestore();
});
