import type { Live, Stop } from './contract';

/** Listeners that are told one after the other. A second end of the same listener does nothing. */
export const createListeners = <Value>() => {
  const listeners = new Set<{ tell: (value: Value) => void }>();
  return {
    add(tell: (value: Value) => void): Stop {
      const entry = { tell };
      listeners.add(entry);
      return () => listeners.delete(entry);
    },
    tell(value: Value) {
      for (const entry of [...listeners]) entry.tell(value);
    },
  };
};

/** `follow` begins when the value is first asked for and lasts as long as the app. */
export const createLive = <Value>(initial: () => Value, follow: (set: (value: Value) => void) => void): Live<Value> => {
  const listeners = createListeners<Value>();
  let state: { value: Value } | undefined;

  const start = () => {
    if (state) return state;
    const started = { value: initial() };
    state = started;
    follow((value) => {
      if (Object.is(value, started.value)) return;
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
