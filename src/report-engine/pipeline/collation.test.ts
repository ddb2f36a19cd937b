import { expect, test } from 'vitest';
import { compareTexts, getTextKeys } from './collation';

const parts =
  'a,B,ab,z, ,  ,0,1,12,007,1234567890123456,é,E,e,-,.,ß,ss,Я,٢,a\u030a,\u0301,\u00ad,,😀,\n'.split(',');

test('keys that differ give the same order as the collator', () => {
  const texts = parts.flatMap((first) =>
    parts.flatMap((second) =>
      parts.flatMap((third) => [
        first + second + third,
        `${first}${second}tail${third}1`,
        `ten letter${first}${second}${third}`,
      ]),
    ),
  );
  let decided = 0;
  for (let step = 0; step < 300_000; step++) {
    const a = texts[(step * 7919) % texts.length]!;
    const b = texts[(step * 104_729 + 13) % texts.length]!;
    const keys = getTextKeys(b);
    const difference = getTextKeys(a)
      .map((key, part) => key - keys[part]!)
      .find(Boolean);
    if (!difference) continue;
    decided += 1;
    if (Math.sign(difference) !== Math.sign(compareTexts(a, b))) expect.fail(`"${a}" and "${b}"`);
  }
  // In languages with a different alphabet, the collator always decides.
  const hasPlainAlphabet = !Number.isNaN(getTextKeys('a')[0]);
  expect(decided > 50_000).toBe(hasPlainAlphabet);
});
