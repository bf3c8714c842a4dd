const SPEED = 100;

/** What the service has to wait for the app to find it so many seconds later. */
export const seconds = (count: number) => (count * 1000) / SPEED;

/** From now on time runs a hundred times as fast for the app, but not for the service. Gives the end of it. */
export const hurry = () => {
  const { setInterval, clearInterval } = globalThis;
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const clock = setInterval(() => jest.advanceTimersByTime(10 * SPEED), 10);
  return () => {
    clearInterval(clock);
    jest.useRealTimers();
  };
};
