import { expect, test } from 'vitest';
import { toPlainCharacters, trimTyped } from './typedTexts';

const scotland = '🏴󠁧󠁢󠁳󠁣󠁴󠁿';

test.each([
  ['\u200BAnna ', 'Anna'],
  ['\u202AAnna\u00A0Berg\u202C\n', 'Anna\u00A0Berg'],
  ['👩\u200D🚀', '👩\u200D🚀'],
  [`Edinburgh ${scotland}`, `Edinburgh ${scotland}`],
  [' \u2060 ', ''],
  ['', ''],
  [undefined, ''],
])('stores "%s" as "%s"', (typed, stored) => {
  expect(trimTyped(typed)).toBe(stored);
});

test.each([
  ['１２，５００', '12,500'],
  ['१२५०', '1250'],
  ['١٢', '12'],
  ['١٬٢٥٠٫٥', '1,250.5'],
  ['𝟙𝟚', '12'],
  ['5²', '5²'],
  ['–5 ’', "-5 '"],
])('writes "%s" as "%s"', (typed, plain) => {
  expect(toPlainCharacters(typed)).toBe(plain);
});
