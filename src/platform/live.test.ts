import { createListeners, createLive } from './live';

test('only a changed value is told, and the same object stays until then', () => {
  let report: (size: { width: number }) => void = () => undefined;
  const size = createLive(
    () => ({ width: 390 }),
    (set) => (report = set),
  );
  const told = jest.fn();
  size.onChange(told);
  const first = size.current();

  report({ width: 390 });
  expect(size.current()).toBe(first);
  report({ width: 844 });
  expect(size.current()).toEqual({ width: 844 });
  expect(told.mock.calls).toEqual([[{ width: 844 }]]);
});

test('an ended listener hears nothing more, also when another one ends it', () => {
  const { add, tell } = createListeners<string>();
  const second = jest.fn();
  add(() => endSecond());
  const endSecond = add(second);
  const endOther = add(second);

  tell('link');
  expect(second).toHaveBeenCalledTimes(1);
  endSecond();
  tell('link');
  expect(second).toHaveBeenCalledTimes(2);
  endOther();
  tell('link');
  expect(second).toHaveBeenCalledTimes(2);
});
