import { useEffect, useState, useSyncExternalStore } from 'react';

import { device } from '@/platform/device';

interface Options {
  playing: boolean;
  ended: boolean;
  autoHide: boolean;
  hideTimeout?: number;
}

/** The controls go after a while of playing. A screen reader finds nothing that is gone, so there they stay. */
export const useMediaPlayerControlsVisibility = ({ playing, ended, autoHide, hideTimeout = 5000 }: Options) => {
  const hasScreenReader = useSyncExternalStore(device.screenReader.onChange, device.screenReader.current);
  const [controls, setControls] = useState({ areShown: true, playing });
  // A start and a stop both show them.
  if (controls.playing !== playing) setControls({ areShown: true, playing });

  // Each showing anew is a new object, and waits from the beginning.
  useEffect(() => {
    if (!autoHide || !controls.playing || !controls.areShown) return;
    const timer = setTimeout(() => setControls({ areShown: false, playing: true }), hideTimeout);
    return () => clearTimeout(timer);
  }, [autoHide, controls, hideTimeout]);

  const show = () => setControls({ areShown: true, playing });
  const controlsVisible = controls.areShown || hasScreenReader;

  return {
    controlsVisible,
    show,
    panHandlers: {
      onStartShouldSetResponder: () => true,
      onMoveShouldSetResponder: () => {
        if (!ended && playing) show();
        return !ended && !controlsVisible;
      },
      onResponderRelease: () => {
        if (!ended) setControls({ areShown: !controls.areShown, playing });
      },
    },
  };
};
