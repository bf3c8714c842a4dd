import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { device } from '@/platform/device';

import { useIsInFront } from '../useIsInFront';

/** What fails together is told together. In milliseconds. */
const MOMENT = 300;

const unsaid = new Set<string>();

/** Nobody wants to hear the same of each section, nor half of the title of a screen that has just opened. */
const say = (text: string) => {
  if (unsaid.size === 0) {
    setTimeout(() => {
      device.announce([...unsaid].join('\n'), { queue: true });
      unsaid.clear();
    }, MOMENT);
  }
  unsaid.add(text);
};

/**
 * Reads out the texts in it when they appear or change, on a hidden screen once it's looked at. After it was busy it does so
 * again: the same has come of another try.
 */
export const AlertRegion = (props: ViewProps) => {
  const region = useRef<View>(null);
  const said = useRef('');
  const isInFront = useIsInFront();

  // Any drawing may have changed them.
  useEffect(() => {
    const text = region.current && !props['aria-busy'] ? device.readAlert(region.current) : '';
    if (text === said.current || (text && !isInFront)) return;
    said.current = text;
    if (text) say(text);
  });

  // oxlint-disable-next-line app/spoken-alert
  return <View accessibilityRole="alert" ref={region} {...props} />;
};
