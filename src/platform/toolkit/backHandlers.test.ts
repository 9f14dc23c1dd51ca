import { expect, test } from 'vitest';
import { addBackHandler, runBackHandlers } from './backHandlers';

test('the newest handler is asked first, and the first one that deals with the press ends it', () => {
  const asked: string[] = [];
  const handler = (name: string, deals: boolean) => () => {
    asked.push(name);
    return deals;
  };
  const removeScreen = addBackHandler(handler('navigator', true));
  addBackHandler(handler('screen', true));
  const removeSheet = addBackHandler(handler('sheet', false));

  expect(runBackHandlers()).toBe(true);
  expect(asked.splice(0)).toEqual(['sheet', 'screen']);
  removeSheet();
  removeScreen();
  runBackHandlers();
  expect(asked).toEqual(['screen']);
});

test('a handler may remove itself while it runs', () => {
  const remove = addBackHandler(() => {
    remove();
    return true;
  });
  expect(runBackHandlers()).toBe(true);
});
