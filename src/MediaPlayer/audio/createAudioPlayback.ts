import { createStore } from '@/app/createStore';
import { logException } from '@/app/logging';
import { audioPlayer } from '@/platform/audioPlayer';
import type { AudioState, AudioTrack } from '@/platform/contract';

import type { Renewal } from '../renewAddress';
import { createTrackProgress } from './createTrackProgress';
import { ErrorStates, hasSource, parseMediaURI } from './track';
import type { AudioPlayerHandlers } from './useReportedHandlers';

const SKIPPED_SECONDS = 10;

/** "loading" until the first sound, then what the player says, and "ended" until somebody goes back from the end. */
type Phase = 'loading' | AudioState | 'ended';

const isRunning = (phase: Phase) => phase === 'playing' || phase === 'buffering';

interface Playback {
  phase: Phase;
  isLooping: boolean;
  error?: ErrorStates;
}

export interface PlaybackOptions extends Renewal {
  track: AudioTrack;
  options: { autoplay: boolean };
  handlers: AudioPlayerHandlers;
}

/** Plays a track. Lock screen and headset act on the same player, without the handlers. */
export const createAudioPlayback = (first: PlaybackOptions) => {
  const { read, change, watch } = createStore<Playback>({ phase: 'loading', isLooping: false });
  let latest = first;
  let { track } = first;
  let hasBegun = false;
  /** By whoever listens. What is loaded anew stays silent then. */
  let isPaused = !first.options.autoplay;
  /** The token in the address. What fails with a fresh one is broken. */
  let mayHaveExpired = false;

  const isLoaded = () => audioPlayer.loadedTrack()?.id === track.id;
  const progress = createTrackProgress(isLoaded);

  const tell = (event: Exclude<keyof AudioPlayerHandlers, 'onAudioHasLooped' | 'onError'>) =>
    latest.handlers[event]?.(progress.readTime());

  const fail = (error: ErrorStates) => {
    latest.handlers.onError?.({ ...progress.readTime(), error });
    change(() => ({ error }));
  };

  const enter = (phase: Phase) => {
    const before = read().phase;
    if (phase === before) return;
    change(() => ({ phase }));
    if (phase === 'buffering') tell('onBufferStart');
    if (before === 'buffering') tell('onBufferComplete');
  };

  const follow = () => {
    const { phase } = read();
    // A new address is still on its way.
    if (phase === 'loading' && !audioPlayer.loadedTrack()) return;
    const { position, duration } = progress.readTime();
    // Another screen that takes the player leaves this one paused.
    const state = isLoaded() ? audioPlayer.state.current() : 'paused';
    // "paused": the system refused the start, and the person has to press play.
    if (phase === 'loading' && state !== 'playing' && state !== 'paused') return;
    if (phase === 'ended' && position === duration) return;
    // The lock screen plays and pauses, too.
    if (isRunning(state)) isPaused = false;
    if (isRunning(phase) && state === 'paused') isPaused = true;
    enter(state);
  };

  const start = async () => {
    if (!hasBegun) tell('onPlay');
    hasBegun = true;
    await audioPlayer.play();
  };

  const load = async (from: number) => {
    enter('loading');
    audioPlayer.startPlaybackService().catch(logException);
    try {
      await audioPlayer.load(track);
      if (!isLoaded()) return;
      if (from > 0) await progress.seekTo(from);
      if (!isPaused) await start();
    } catch {
      if (isLoaded()) fail(ErrorStates.PLAYBACK_FAILED);
    }
  };

  const begin = () => {
    track = latest.track;
    mayHaveExpired = latest.isRefreshing ?? false;
    if (hasSource(track)) void load(0);
    else fail(ErrorStates.NO_SOURCE);
  };

  const recover = async () => {
    const { position } = progress.read();
    if (!mayHaveExpired || !latest.renewAddress) {
      fail(ErrorStates.PLAYBACK_FAILED);
      return;
    }
    enter('loading');
    void audioPlayer.reset();
    const url = parseMediaURI(await latest.renewAddress());
    // Closed meanwhile, or another screen has the player.
    if (read().phase !== 'loading') return;
    const isHopeless = position === 0 && url === track.url;
    if (isHopeless) {
      fail(ErrorStates.PLAYBACK_FAILED);
      return;
    }
    track = { ...track, url };
    mayHaveExpired = false;
    await load(position);
  };

  const seekTo = async (position: number) => {
    await progress.seekTo(position);
    follow();
  };

  const goOn = async () => {
    isPaused = false;
    // Whoever presses may have been away for hours.
    mayHaveExpired = true;
    if (isLoaded()) await start();
    // With a new address it starts by itself.
    else if (read().phase !== 'loading') await load(progress.read().position);
  };

  const finish = async () => {
    tell('onComplete');
    if (!read().isLooping) {
      enter('ended');
      return;
    }
    await seekTo(0);
    await goOn();
    latest.handlers.onAudioHasLooped?.();
  };

  return {
    read,
    watch,
    progress,
    /** Each second while it sounds. */
    tick() {
      progress.readTime();
      mayHaveExpired ||= read().phase === 'playing';
    },
    /** Plays until it's closed. */
    open() {
      const stops = [
        audioPlayer.state.onChange(follow),
        audioPlayer.onEnd(() => {
          if (isLoaded()) void finish();
        }),
        audioPlayer.onError(() => {
          if (isLoaded()) void recover();
        }),
      ];
      begin();
      return () => {
        stops.forEach((stop) => stop());
        // The next screen may have loaded its own by now.
        if (isLoaded()) void audioPlayer.reset();
        change(() => ({ phase: 'none' }));
      };
    },
    /** The same media gets a new address with every token, and must not begin anew. */
    update(next: PlaybackOptions) {
      latest = next;
      if (next.track.title !== track.title && read().phase !== 'loading') begin();
    },
    async play() {
      if (hasBegun) tell('onResume');
      await goOn();
    },
    async pause() {
      tell('onPause');
      isPaused = true;
      await audioPlayer.pause();
    },
    async skipForward() {
      const { position, duration } = progress.readTime();
      await seekTo(Math.min(position + SKIPPED_SECONDS, duration));
    },
    async skipBackward() {
      await seekTo(Math.max(progress.readTime().position - SKIPPED_SECONDS, 0));
    },
    async replay() {
      tell('onReplay');
      await seekTo(0);
      await goOn();
    },
    seekBegin: () => tell('onBeginSeek'),
    async seekEnd(target: number) {
      tell('onEndSeek');
      if (target >= progress.readTime().duration) enter('ended');
      await seekTo(target);
    },
    enableLoopAudio() {
      tell('onEnableLoopAudio');
      change(() => ({ isLooping: true }));
    },
    disableLoopAudio() {
      tell('onDisableLoopAudio');
      change(() => ({ isLooping: false }));
    },
  };
};
