/** Any faster, and the service of a busy machine seems to take more than the ten seconds that the app waits. */
const SPEED = 25;

/** What the service has to wait for the app to find it so many seconds later. */
export const seconds = (count: number) => (count * 1000) / SPEED;

/** From now on time runs faster for the app, but not for the service. Gives the end of it. */
export const hurry = () => {
  const { setInterval, clearInterval } = globalThis;
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const clock = setInterval(() => jest.advanceTimersByTime(10 * SPEED), 10);
  return () => {
    clearInterval(clock);
    jest.useRealTimers();
  };
};
