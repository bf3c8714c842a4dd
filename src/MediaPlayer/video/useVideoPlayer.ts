import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

import { track } from '@/app/tracking';
import { useAppState } from '@/app/useAppState';
import type { Properties, VideoHandle } from '@/platform/contract';

import { getAdjustedTrackPosition } from '../position';
import type { MediaTrackingProps } from '../trackingProps';
import { useDelayedStatus } from '../useDelayedStatus';
import { useSoundTurn } from '../useSoundTurn';

const SKIPPED_SECONDS = 10;
const BUFFERING_DELAY = 300;

export const ErrorState = {
  NO_SOURCE: 'no-source',
  FAILED_TO_LOAD: 'failed-to-load',
} as const;

export type ErrorState = (typeof ErrorState)[keyof typeof ErrorState];

const atTheStart = {
  duration: 1,
  position: 0,
  lastPosition: 0,
  playing: false,
  loading: false,
  ended: false,
  seeking: false,
  isStalled: false,
  hasPlayed: false,
  /** Paused while it was loading. */
  isHeld: false,
};

interface Options {
  src: string;
  autoplay: boolean;
  videoPlayerRef: RefObject<VideoHandle | null>;
  customTrackingProps: MediaTrackingProps;
  onError: (error: ErrorState, properties: Properties) => void;
  callbacks: {
    /** Every start but a replay. */
    onPlay?: () => void;
    onPause?: () => void;
    onEnd?: () => void;
    onReplay?: () => void;
  };
}

/** What a video does, as its view tells it. */
export const useVideoPlayer = ({ src, autoplay, videoPlayerRef, customTrackingProps, onError, callbacks }: Options) => {
  const [video, setVideo] = useState(atTheStart);
  const buffering = useDelayedStatus(video.isStalled, BUFFERING_DELAY);
  /** The app's going away and the system's pause come together, before anything is drawn anew. */
  const isPlaying = useRef(false);

  const { position, duration } = video;
  const trackingProps: MediaTrackingProps = {
    medium: 'video',
    totalLength: duration,
    position,
    ...customTrackingProps,
  };

  const change = (changes: Partial<typeof atTheStart>) => {
    isPlaying.current = changes.playing ?? isPlaying.current;
    setVideo((kept) => ({ ...kept, ...changes }));
  };

  const moveTo = (target: number) => {
    videoPlayerRef.current?.seek(target);
    if (!video.seeking) change({ position: getAdjustedTrackPosition(target, duration)[0] });
  };

  const handlePlay = () => {
    change({ playing: true, hasPlayed: true, isHeld: false });
    callbacks.onPlay?.();
    track(video.hasPlayed ? 'media-playback-resumed' : 'media-playback-started', trackingProps);
  };

  const handlePause = () => {
    // What waits for data when it is paused would never say that they came.
    change({ playing: false, isStalled: false, isHeld: video.loading });
    callbacks.onPause?.();
    track('media-playback-paused', trackingProps);
  };

  const handleSystemPause = () => {
    if (isPlaying.current) handlePause();
  };

  useAppState({ onBackground: handleSystemPause });
  useSoundTurn(video.playing, handleSystemPause);

  const tellMissingSource = useEffectEvent(() =>
    onError(ErrorState.NO_SOURCE, { ...trackingProps, method: ErrorState.NO_SOURCE }),
  );
  useEffect(() => {
    if (!src) tellMissingSource();
  }, [src]);

  return {
    status: { ...video, buffering },
    trackingProps,
    handlePlay,
    handlePause,
    handleSystemPause,
    handleLoadingStart: (startAt: number) => change({ loading: true, ended: false, position: startAt }),
    handleLoadingEnd(loadedDuration: number, startAt: number) {
      change({ duration: loadedDuration, loading: false });
      if (startAt > 0) videoPlayerRef.current?.seek(startAt);
      // What was paused meanwhile, or in the middle, stays paused.
      if (autoplay && !video.isHeld && (startAt === 0 || video.playing)) handlePlay();
    },
    handleEnd() {
      change({ playing: false, ended: true, isStalled: false, position: duration });
      callbacks.onEnd?.();
      track('media-playback-ended', trackingProps);
    },
    handleReplay() {
      videoPlayerRef.current?.seek(0);
      change({ position: 0 });
      callbacks.onReplay?.();
      setTimeout(() => change({ playing: true, ended: false }));
    },
    handleSeekTo(target: number) {
      moveTo(target);
      change({ seeking: true });
      track('media-playback-seek-started', trackingProps);
    },
    handleSeekingEnd(target: number) {
      change({ seeking: false, ended: target >= duration });
      track('media-playback-seek-completed', trackingProps);
    },
    handleSkipForward: () => moveTo(Math.min(position + SKIPPED_SECONDS, duration)),
    handleSkipBackward: () => moveTo(Math.max(position - SKIPPED_SECONDS, 0)),
    handleProgressUpdate(time: number) {
      if (video.loading) return;
      const isStalled = time === video.lastPosition;
      // Before the first picture moves it's loading.
      if (isStalled !== video.isStalled && video.lastPosition > 0) {
        track(isStalled ? 'media-playback-buffer-started' : 'media-playback-buffer-completed', trackingProps);
      }
      change({ isStalled, lastPosition: position, position: time });
    },
  };
};
