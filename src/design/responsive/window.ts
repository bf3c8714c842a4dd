import { useSyncExternalStore } from 'react';
import { useWindowDimensions } from 'react-native';

import { device } from '@/platform/device';

import { css, type ExecutionContext } from '../theme';
import { Breakpoints } from '../tokens';

export type BreakpointName = keyof typeof Breakpoints;
type Overrides<Value> = Partial<Record<BreakpointName, Value>>;

/** Returns the shorter side of the window, which stays the same when the user rotates the phone. */
const getMinDimension = ({ width, height } = device.windowSize.current()) => Math.min(width, height);

export const isWiderThanXS = () => device.windowSize.current().width >= Breakpoints.XS;
export const isWiderThanM = () => device.windowSize.current().width >= Breakpoints.M;
export const isWiderAndTallerThan = (name: string) =>
  Object.entries(Breakpoints).some(([breakpoint, size]) => breakpoint === name && getMinDimension() >= size);

const createStyleRule =
  (name: BreakpointName) =>
  (block: ReturnType<typeof css>) =>
  ({ theme }: ExecutionContext) =>
    getMinDimension() >= theme.layout.breakpoints[name] && block;

export const widerAndTallerThanXS = createStyleRule('XS');
export const widerAndTallerThanS = createStyleRule('S');
export const widerAndTallerThanM = createStyleRule('M');

export const useWindowSize = () => useSyncExternalStore(device.windowSize.onChange, device.windowSize.current);

/** Returns the factor by which the user has enlarged the system's text. */
export const useFontScale = () => useWindowDimensions().fontScale;

const respond = <Value>(size: number, base: Value, overrides: Overrides<Value>): Value => {
  const reached = (Object.keys(Breakpoints) as BreakpointName[]).filter(
    (name) => name in overrides && size >= Breakpoints[name],
  );
  const last = reached.at(-1);
  return last ? (overrides[last] as Value) : base;
};

/**
 * Returns the override for the largest breakpoint that the window's shorter side reaches, or `base` if it reaches none.
 */
export const useRespondToMinDimension = <Value>(base: Value, overrides: Overrides<Value>) =>
  respond(getMinDimension(useWindowSize()), base, overrides);

export const useRespondToMinWidth = <Value>(base: Value, overrides: Overrides<Value>) =>
  respond(useWindowSize().width, base, overrides);
