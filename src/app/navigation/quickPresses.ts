interface Place {
  pageX: number;
  pageY: number;
}

/** What the next press is kept from: the place of the last one, the keys that press, or the whole screen. */
type Shield = Place | 'keys' | 'everything';

/**
 * In milliseconds. The second press may end what comes, unread or empty, and slow hands take a while for it. Whoever goes
 * back often does so several times. What nobody pressed for has to be seen before anybody can mean it.
 */
const DURATION = { pressedFor: 500, goneBack: 300, byItself: 800 };

/** Half a finger. */
const SHIELD_RADIUS = 30;
/** A finger that moves further scrolls or swipes, and may go on doing so. */
const LONGEST_PRESS = 10;

let lastPress: Shield | undefined;
let shield: Shield | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let pressCount = 0;

/** Whoever has pressed nothing in the meantime finds the same number. */
export const getPressCount = () => pressCount;

const isNear = (place: Place, other: Shield | undefined, distance: number) =>
  typeof other === 'object' &&
  Math.abs(place.pageX - other.pageX) <= distance &&
  Math.abs(place.pageY - other.pageY) <= distance;

const lowerShield = () => {
  shield = undefined;
};

const raiseShield = (duration: number) => {
  if (!lastPress) return;
  shield = lastPress;
  clearTimeout(timer);
  timer = setTimeout(lowerShield, lastPress === 'everything' ? DURATION.byItself : duration);
  if (lastPress === 'everything') lastPress = undefined;
};

/**
 * To be called when something has come, or gone, that a press may land on. The second of two quick presses is meant for
 * what was there before.
 */
export const shieldFromQuickPress = () => raiseShield(DURATION.pressedFor);

/** The same for a screen that was there before. */
export const shieldKnownScreen = () => raiseShield(DURATION.goneBack);

/**
 * The same for something small that goes by itself. Whoever has pressed elsewhere meanwhile has nothing to do with it. To be
 * called when it comes, and what it returns when it goes.
 */
export const shieldSamePlace = () => {
  const before = lastPress;
  return () => {
    if (typeof before === 'object' && isNear(before, lastPress, SHIELD_RADIUS)) shieldFromQuickPress();
  };
};

/** To be called before a screen comes by itself: a finger may be on its way to anything. */
export const expectAnyPress = () => {
  lastPress = 'everything';
};

/** Whether the press counts. */
export const beginPress = (place: Place): boolean => {
  lastPress = { pageX: place.pageX, pageY: place.pageY };
  if (shield === 'everything' || isNear(place, shield, SHIELD_RADIUS)) return false;
  pressCount++;
  return true;
};

export const movePress = (place: Place) => {
  if (typeof lastPress === 'object' && !isNear(place, lastPress, LONGEST_PRESS)) lastPress = undefined;
};

/** Whether the key counts. */
export const pressKey = (key: string): boolean => {
  const isPress = key === 'Enter' || key === ' ';
  if (isPress && (shield === 'keys' || shield === 'everything')) return false;
  lastPress = isPress ? 'keys' : undefined;
  pressCount++;
  // Whoever has gone on to something else means it.
  if (shield === 'keys') lowerShield();
  return true;
};
