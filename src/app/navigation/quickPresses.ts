import type { Stop } from '@/platform/contract';
import { createListeners } from '@/platform/live';

interface Place {
  pageX: number;
  pageY: number;
}

/** What the next press is kept from: the place of the last one, the keys that press, or the whole screen. */
type Shield = Place | 'keys' | 'everything';

/** In milliseconds. What nobody pressed for has to be seen before anybody can mean it. */
const DURATION = { pressedFor: 500, byItself: 800 };

/** As wide as a finger. */
export const SHIELD_SIZE = 60;
/** A finger that moves further scrolls or swipes, and may go on doing so. */
const LONGEST_PRESS = 10;

const listeners = createListeners<void>();
let lastPress: Shield | undefined;
let shield: Shield | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

const setShield = (next: Shield | undefined) => {
  clearTimeout(timer);
  if (next === shield) return;
  shield = next;
  listeners.tell();
};

const isNear = (place: Place, other: Shield | undefined, distance: number) =>
  typeof other === 'object' &&
  Math.abs(place.pageX - other.pageX) <= distance &&
  Math.abs(place.pageY - other.pageY) <= distance;

export const getShield = () => shield;
export const onShieldChange = (listener: () => void): Stop => listeners.add(listener);

/**
 * To be called when something has come, or gone, that a press may land on. The second of two quick presses is meant for
 * what was there before.
 */
export const shieldFromQuickPress = () => {
  if (!lastPress) return;
  setShield(lastPress);
  timer = setTimeout(() => setShield(undefined), DURATION[lastPress === 'everything' ? 'byItself' : 'pressedFor']);
  if (lastPress === 'everything') lastPress = undefined;
};

/** To be called before a screen comes by itself: a finger may be on its way to anything. */
export const expectAnyPress = () => {
  lastPress = 'everything';
};

/** Whether the press counts. */
export const beginPress = (place: Place): boolean => {
  // Noted in any case: at the very edge of the shield a browser may let one through.
  lastPress = { pageX: place.pageX, pageY: place.pageY };
  return shield !== 'everything' && !isNear(place, shield, SHIELD_SIZE / 2);
};

export const movePress = (place: Place) => {
  if (typeof lastPress === 'object' && !isNear(place, lastPress, LONGEST_PRESS)) lastPress = undefined;
};

/** Whether the key counts. */
export const pressKey = (key: string): boolean => {
  const isPress = key === 'Enter' || key === ' ';
  if (isPress && (shield === 'keys' || shield === 'everything')) return false;
  lastPress = isPress ? 'keys' : undefined;
  // Whoever has gone on to something else means it.
  if (shield === 'keys') setShield(undefined);
  return true;
};
