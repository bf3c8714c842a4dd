import type { Live, Stop } from './contract';

/** Listeners that are told one after the other. One that was ended meanwhile is left out. */
export const createListeners = <Value>() => {
  const listeners = new Set<{ tell: (value: Value) => void }>();
  return {
    add(tell: (value: Value) => void): Stop {
      const entry = { tell };
      listeners.add(entry);
      return () => listeners.delete(entry);
    },
    tell(value: Value) {
      for (const entry of [...listeners]) if (listeners.has(entry)) entry.tell(value);
    },
  };
};

/** Systems also report what hasn't changed, and an equal copy would draw screens anew. */
const isEqual = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** `follow` begins when the value is first asked for and lasts as long as the app. */
export const createLive = <Value>(initial: () => Value, follow: (set: (value: Value) => void) => void): Live<Value> => {
  const listeners = createListeners<Value>();
  let state: { value: Value } | undefined;

  const start = () => {
    if (state) return state;
    const started = { value: initial() };
    state = started;
    follow((value) => {
      if (isEqual(value, started.value)) return;
      started.value = value;
      listeners.tell(value);
    });
    return started;
  };

  return {
    current: () => start().value,
    onChange: (listener) => {
      start();
      return listeners.add(listener);
    },
  };
};
