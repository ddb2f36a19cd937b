import { expect, test } from 'vitest';
import { compareTexts, getLeadingLetters } from './collation';

const parts = [
  'a',
  'B',
  'ab',
  'z',
  ' ',
  '  ',
  '1',
  '12',
  '007',
  'é',
  'E',
  'e',
  '-',
  '.',
  'ß',
  'ss',
  'Я',
  '\u0301',
  '',
];

test('where the leading letters of two texts differ, the collation says the same', () => {
  const texts = parts.flatMap((first) =>
    parts.flatMap((second) => parts.map((third) => first + second + third + 'tail')),
  );
  let decided = 0;
  for (let step = 0; step < 200_000; step++) {
    const a = texts[(step * 7919) % texts.length]!;
    const b = texts[(step * 104_729 + 13) % texts.length]!;
    const difference = getLeadingLetters(a) - getLeadingLetters(b);
    if (!difference) continue;
    decided += 1;
    if (Math.sign(difference) !== Math.sign(compareTexts(a, b))) expect.fail(`"${a}" and "${b}"`);
  }
  expect(decided).toBeGreaterThan(10_000);
});
