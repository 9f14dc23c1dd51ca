import { expect, test } from 'vitest';
import { addBackHandler, runBackHandlers } from './backHandlers';

test('handlers run newest first, until one handles the press', () => {
  const calledHandlers: string[] = [];
  const createHandler = (name: string, isHandled: boolean) => () => {
    calledHandlers.push(name);
    return isHandled;
  };
  const removeNavigator = addBackHandler(createHandler('navigator', true));
  addBackHandler(createHandler('screen', true));
  const removeSheet = addBackHandler(createHandler('sheet', false));

  expect(runBackHandlers()).toBe(true);
  expect(calledHandlers.splice(0)).toEqual(['sheet', 'screen']);
  removeSheet();
  removeNavigator();
  runBackHandlers();
  expect(calledHandlers).toEqual(['screen']);
});

test('a handler may remove itself while it runs', () => {
  const remove = addBackHandler(() => {
    remove();
    return true;
  });
  expect(runBackHandlers()).toBe(true);
});
