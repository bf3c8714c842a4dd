import { onEscapeKey } from './escapeKey';

test('Escape asks the latest listener first, and none while a dialog of the browser closes', () => {
  const page = new EventTarget();
  let isDialogOpen = false;
  Object.assign(globalThis, {
    addEventListener: page.addEventListener.bind(page),
    document: { querySelector: () => (isDialogOpen ? {} : null) },
  });
  const press = (key: string) => {
    page.dispatchEvent(Object.assign(new Event('keydown'), { key }));
    isDialogOpen = false;
    page.dispatchEvent(Object.assign(new Event('keyup'), { key }));
  };
  const asked: string[] = [];
  const listen = (name: string, isTaken: boolean) =>
    onEscapeKey(() => {
      asked.push(name);
      return isTaken;
    });

  listen('screen', true);
  const endSheet = listen('sheet', true);
  listen('idle', false);
  press('Enter');
  press('Escape');
  expect(asked).toEqual(['idle', 'sheet']);

  isDialogOpen = true;
  press('Escape');
  expect(asked).toHaveLength(2);

  endSheet();
  press('Escape');
  expect(asked.slice(2)).toEqual(['idle', 'screen']);
});
