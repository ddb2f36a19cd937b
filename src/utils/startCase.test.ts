import { expect, test } from 'vitest';
import { startCase } from './startCase';

test.each([
  ['Create new record', 'Create New Record'],
  ['Feld hinzufügen', 'Feld Hinzufügen'],
  ["Don't add e-mail", 'Dont Add E Mail'],
  ['linkedRecord', 'Linked Record'],
  ['добавить запись', 'Добавить Запись'],
  ['', ''],
])('%s', (text, result) => {
  expect(startCase(text)).toBe(result);
});
