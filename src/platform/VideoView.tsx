import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import type { VideoViewProps } from './contract';
import { getLoadableAddress } from './storedFiles';

const PROGRESS_INTERVAL = 250;

/** By the code that the element gives. Its own words may hold the address. */
const REASONS = ['unknown', 'aborted', 'network', 'decoding', 'not supported'];

const useLoadableAddress = (src: string) => {
  const [address, setAddress] = useState<string>();

  useEffect(() => {
    const found = getLoadableAddress(src);
    let isCurrent = true;
    void found.then((value) => {
      if (isCurrent) setAddress(value);
    });
    return () => {
      isCurrent = false;
      void found.then(URL.revokeObjectURL);
    };
  }, [src]);

  return address;
};

export const VideoView = ({
  src,
  paused,
  onLoadStart,
  onLoad,
  onProgress,
  onPause,
  onEnd,
  onError,
  ref,
  testID,
}: VideoViewProps) => {
  const video = useRef<HTMLVideoElement>(null);
  const address = useLoadableAddress(src);

  const tellProgress = useEffectEvent(() => onProgress(video.current?.currentTime ?? 0));
  const tellPause = useEffectEvent(onPause);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  useEffect(() => {
    const element = video.current;
    return () => {
      // Taken off the page it would go on loading, and stay in memory with all that was drawn around it.
      element?.removeAttribute('src');
      element?.load();
    };
  }, []);

  useEffect(() => {
    if (paused || !address) return;
    const element = video.current;
    element?.play().catch((error: DOMException) => {
      // Any other end of the start has an event of its own.
      if (error.name === 'NotAllowedError') tellPause();
    });
    const timer = setInterval(() => tellProgress(), PROGRESS_INTERVAL);
    return () => {
      clearInterval(timer);
      element?.pause();
    };
  }, [paused, address]);

  return (
    <video
      data-testid={testID}
      onEnded={onEnd}
      onError={({ currentTarget }) => onError(REASONS[currentTarget.error?.code ?? 0] ?? 'unknown')}
      onLoadedMetadata={({ currentTarget }) => onLoad(currentTarget.duration)}
      onLoadStart={onLoadStart}
      onPause={({ currentTarget }) => {
        if (!paused && !currentTarget.ended) onPause();
      }}
      playsInline
      ref={video}
      src={address}
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
};
