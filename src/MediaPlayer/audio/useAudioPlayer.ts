import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';

import { logException } from '@/app/logging';
import { audioPlayer } from '@/platform/audioPlayer';
import type { AudioState, AudioTrack } from '@/platform/contract';

import { useCrash } from '../errors/useCrash';
import { getAdjustedTrackPosition } from '../position';
import { type Renewal, useHasPlayed } from '../renewAddress';
import { useDelayedStatus } from '../useDelayedStatus';
import { useSoundTurn } from '../useSoundTurn';
import { ErrorStates, hasSource, parseMediaURI } from './track';
import { useTrackPlayerProgress } from './useTrackPlayerProgress';

const SKIPPED_SECONDS = 10;

/** In whole seconds. */
export interface MediaTime {
  position: number;
  duration: number;
}

type TimeHandler = (time: MediaTime) => void;

export interface AudioPlayerHandlers {
  /** The first start. Those after a pause are `onResume`, and a replay is neither. */
  onPlay?: TimeHandler;
  onResume?: TimeHandler;
  onPause?: TimeHandler;
  onReplay?: TimeHandler;
  onBeginSeek?: TimeHandler;
  onEndSeek?: TimeHandler;
  onEnableLoopAudio?: TimeHandler;
  onDisableLoopAudio?: TimeHandler;
  onBufferStart?: TimeHandler;
  onBufferComplete?: TimeHandler;
  onComplete?: TimeHandler;
  onAudioHasLooped?: () => void;
  onError?: (failure: MediaTime & { error: ErrorStates }) => void;
}

interface Options extends Renewal {
  track: AudioTrack;
  options: { autoplay: boolean };
  handlers: AudioPlayerHandlers;
}

interface Loaded {
  current: AudioTrack;
  startAt: number;
  /** Its token is from before, and may have run out. */
  isOld: boolean;
  /** It has failed already, and there is no newer address. */
  isHopeless: boolean;
}

const isLoaded = ({ id }: AudioTrack) => audioPlayer.loadedTrack()?.id === id;

const adjust = ({ position, duration }: MediaTime): MediaTime => {
  const [adjustedPosition, adjustedDuration] = getAdjustedTrackPosition(position, duration || 1);
  return { position: adjustedPosition, duration: adjustedDuration };
};

/** Plays a track while its screen is there. Lock screen and headset act on the same player, without the handlers. */
export const useAudioPlayer = ({ track, renewAddress, isRefreshing = false, options, handlers }: Options) => {
  const first = { current: track, startAt: 0, isOld: isRefreshing, isHopeless: false };
  // The same media gets a new address with every token, and must not begin anew.
  const [loaded, setLoaded] = useState<Loaded>(first);
  const { current } = loaded;
  const state = useSyncExternalStore(audioPlayer.state.onChange, () =>
    isLoaded(current) ? audioPlayer.state.current() : 'none',
  );
  const { progress, readProgress, seekTo } = useTrackPlayerProgress(state);
  const [isWaiting, setIsWaiting] = useState(true);
  const [ended, setEnded] = useState(false);
  const [loopAudioEnabled, setLoopAudioEnabled] = useState(false);
  const hasBegun = useRef(false);
  /** By whoever listens. While a failed track is loaded anew, the player may say anything. */
  const isPaused = useRef(false);
  const isRenewing = useRef(false);
  const hasPlayed = useHasPlayed(loaded, progress.position);
  const crash = useCrash();

  // "paused": the system refused the start, and the person has to press play.
  if (isWaiting && (state === 'playing' || state === 'paused')) setIsWaiting(false);
  if (!isWaiting && track.title !== current.title) setLoaded(first);

  const readTime = () => adjust(readProgress());

  const play = async () => {
    const tell = hasBegun.current ? handlers.onResume : handlers.onPlay;
    hasBegun.current = true;
    tell?.(readTime());
    isPaused.current = false;
    if (isRenewing.current) return;
    if (!isLoaded(current)) {
      // A screen that lay above this one has played something else.
      await audioPlayer.load(current);
      await seekTo(progress.position);
    }
    await audioPlayer.play();
  };

  const fail = useEffectEvent((error: ErrorStates) => {
    handlers.onError?.({ ...readTime(), error });
    crash(new Error(error));
  });

  const load = async () => {
    audioPlayer.startPlaybackService().catch(logException);
    await audioPlayer.load(current);
    if (!isLoaded(current)) return;
    if (loaded.startAt > 0) await seekTo(loaded.startAt);
    if (isRenewing.current && isPaused.current) return;
    if (hasBegun.current) await audioPlayer.play();
    else if (options.autoplay) await play();
  };

  const start = useEffectEvent(async () => {
    if (loaded.isHopeless) {
      fail(ErrorStates.PLAYBACK_FAILED);
      return;
    }
    try {
      await load();
    } catch {
      if (isLoaded(current)) fail(ErrorStates.PLAYBACK_FAILED);
    }
    isRenewing.current = false;
  });

  const goOn = useEffectEvent(async () => {
    if (!renewAddress || !(loaded.isOld || hasPlayed)) {
      fail(ErrorStates.PLAYBACK_FAILED);
      return;
    }
    const startAt = progress.position;
    isRenewing.current = true;
    setIsWaiting(true);
    void audioPlayer.reset();
    const url = parseMediaURI(await renewAddress());
    const isHopeless = !hasPlayed && url === current.url;
    setLoaded({ current: { ...current, url }, startAt, isOld: false, isHopeless });
  });

  const finish = useEffectEvent(async () => {
    handlers.onComplete?.(readTime());
    setEnded(!loopAudioEnabled);
    if (!loopAudioEnabled) return;
    await seekTo(0);
    await audioPlayer.play();
    handlers.onAudioHasLooped?.();
  });

  const follow = useEffectEvent((before: AudioState, now: AudioState) => {
    if (now !== 'connecting' && !isRenewing.current) isPaused.current = now === 'paused';
    // Before the first sound it's loading.
    if (now === 'buffering' && !isWaiting) handlers.onBufferStart?.(readTime());
    if (before === 'buffering' && !isWaiting) handlers.onBufferComplete?.(readTime());
    const { position, duration } = audioPlayer.progress();
    // The lock screen can start again what has ended.
    if (now === 'playing' && position < duration - 1) setEnded(false);
  });

  useEffect(() => {
    if (!hasSource(current)) {
      fail(ErrorStates.NO_SOURCE);
      return;
    }
    void start();
    let before: AudioState = 'none';
    const stops = [
      audioPlayer.state.onChange((now) => {
        if (isLoaded(current)) follow(before, now);
        before = now;
      }),
      audioPlayer.onEnd(() => {
        if (isLoaded(current)) void finish();
      }),
      audioPlayer.onError(() => {
        if (isLoaded(current)) void goOn();
      }),
    ];
    return () => {
      stops.forEach((stop) => stop());
      // The next screen may have loaded its own by now.
      if (isLoaded(current)) void audioPlayer.reset();
    };
  }, [current]);

  useSoundTurn(state === 'playing', () => void audioPlayer.pause());

  const isConnecting = useDelayedStatus(state === 'connecting');
  const buffering = useDelayedStatus(state === 'buffering');

  return {
    /** Whether sound comes out, at this moment. `status` doesn't tell short stalls. */
    isSounding: state === 'playing',
    status: {
      ...adjust(progress),
      playing: state === 'playing' || (state === 'buffering' && !buffering),
      loading: isWaiting || isConnecting,
      buffering,
      ended,
    },
    loopAudioEnabled,
    play,
    async pause() {
      handlers.onPause?.(readTime());
      isPaused.current = true;
      await audioPlayer.pause();
    },
    async skipForward() {
      const { position, duration } = readTime();
      await seekTo(Math.min(position + SKIPPED_SECONDS, duration));
    },
    async skipBackward() {
      await seekTo(Math.max(readTime().position - SKIPPED_SECONDS, 0));
    },
    async replay() {
      handlers.onReplay?.(readTime());
      await seekTo(0);
      await audioPlayer.play();
      setEnded(false);
    },
    seekBegin: () => handlers.onBeginSeek?.(readTime()),
    async seekEnd(target: number) {
      const time = readTime();
      handlers.onEndSeek?.(time);
      setEnded(target >= time.duration);
      await seekTo(target);
    },
    enableLoopAudio() {
      handlers.onEnableLoopAudio?.(readTime());
      setLoopAudioEnabled(true);
    },
    disableLoopAudio() {
      handlers.onDisableLoopAudio?.(readTime());
      setLoopAudioEnabled(false);
    },
  };
};
