import { expect, test } from 'vitest';
import { createTextKeys } from './collation';

const parts =
  'a,B,ab,z, ,  ,0,1,12,007,1234567890123456,é,E,e,ä,Ö,ł,ñ,ș,ch,i,I,-,.,ß,ss,æ,Я,я,и,й,и\u0306,Ё,е,і,ґ,λ,Ώ,ς,क,का,क\u093c,क्,अ,ँ,\u093c,\u095b,८,٢,a\u030a,\u0301,\u00ad,,😀,中,\n'.split(
    ',',
  );
const texts = parts.flatMap((first) =>
  parts.flatMap((second) =>
    parts.flatMap((third) => [
      first + second + third,
      `${first}${second}tail${third}1`,
      `ten letter${first}${second}${third}`,
    ]),
  ),
);

const appLanguages = 'en de fr es pt sv ro hi it pl nl ru uk bg ja zh el'.split(' ');
/** "I" is another letter than "i" in Turkish, and "й" another form of "и" in Serbian. */
const unusual = ['tr', 'sr'];
/** In Czech "ch" counts as one letter, in German phone books "ä" as two, and in Thai spaces do not count. */
const collatorOnly = ['cs', 'de-u-co-phonebk', 'th'];

test.each([...appLanguages, ...unusual, ...collatorOnly])(
  'keys that differ give the same order as the collator of %s',
  (language) => {
    const { compare } = new Intl.Collator(language, { numeric: true, sensitivity: 'variant' });
    const getTextKeys = createTextKeys(compare);
    let decided = 0;
    for (let step = 0; step < 100_000; step++) {
      const a = texts[(step * 7919) % texts.length]!;
      const b = texts[(step * 104_729 + 13) % texts.length]!;
      const keys = getTextKeys(b);
      const difference = getTextKeys(a)
        .map((key, part) => key - keys[part]!)
        .find(Boolean);
      if (!difference) continue;
      decided += 1;
      if (Math.sign(difference) !== Math.sign(compare(a, b))) expect.fail(`"${a}" and "${b}"`);
    }
    expect(decided > 25_000).toBe(!collatorOnly.includes(language));
  },
);
