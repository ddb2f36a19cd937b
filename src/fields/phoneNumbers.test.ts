/*
 * Checks that stored phone numbers are found however they are written: by a text search through
 * their spellings, and by filters that compare digits only. The rows vary the country, the trunk
 * prefix and whether the stored number already includes a prefix.
 */
import { expect, test } from 'vitest';
import { getPhoneSpellings, isSomePhoneNumberContains, isSomePhoneNumbersAreEqual } from './phoneNumbers';

test.each([
  {
    phone_country: 'DE',
    phone_number: '30 1234',
    searched: ['30 1234', '+49 30 1234', '+49301234', '030 1234'],
  },
  {
    phone_country: 'PR',
    phone_number: '(787) 555',
    searched: ['(787) 555', '+1 787 555', '787-555', '787555'],
  },
  {
    phone_country: 'RU',
    phone_number: '912 345 67',
    searched: ['8 912 345 67', '8-912-345-67', '891234567', '+7 912'],
  },
  { phone_country: 'de', phone_number: '030 1234', searched: ['030 1234', '+49 30 1234', '+49301234'] },
  { phone_country: 'DE', phone_number: '+49 30 1234', searched: ['+49301234', '030 1234', '030-1234'] },
  { phone_country: 'IT', phone_number: '02 1234', searched: ['02 1234', '+39 02 1234'] },
  { phone_country: 'BY', phone_number: '29 491 19', searched: ['8 029 491 19', '802949119'] },
  { phone_number: '503 555', searched: ['503 555', '+1 503 555', '+1503555'] },
  { phone_country: 'somewhere', phone_number: '503 555', searched: ['503 555'] },
])('a search finds $phone_number in $phone_country by $searched', ({ searched, ...phone }) => {
  const spellings = getPhoneSpellings(phone);
  // Keeps the searched texts that no spelling contains, so a failure names them. For "somewhere",
  // which has no calling code, the stored number is the only spelling.
  expect(searched.filter((text) => !spellings.some((spelling) => spelling.includes(text)))).toEqual([]);
});

test.each([
  ['+49 30 1234', [true, true]],
  ['030/1234 x12', [true, true]],
  ['030 12', [false, true]],
  ['+1 30 1234', [false, false]],
])(
  'a filter compares a German 30 1234 with %s: whether they are equal, and whether one is in the other: %o',
  (wanted, answers) => {
    // The dialled forms of this phone are 301234, 0301234 and 49301234. "030 12" gives 03012,
    // which is only a part of the second, and 1301234 is in none of them.
    const phones = [{ phone_country: 'DE', phone_number: '30 1234' }];
    expect(
      [isSomePhoneNumbersAreEqual, isSomePhoneNumberContains].map((test) => test(wanted, phones)),
    ).toEqual(answers);
  },
);

test.each([
  ['RU', '912 345 67 89', '8 (912) 345-67-89'],
  ['DE', '030 1234', '+49 30 1234'],
  ['DE', '+49 30 1234', '030/1234'],
])('a filter finds a number in %s that is stored as %s by %s', (phone_country, phone_number, wanted) => {
  // A stored 0 or calling code is stripped before the other forms are built: "030 1234" yields 30
  // 1234, then 49301234. The Russian number matches through its trunk 8.
  expect(isSomePhoneNumbersAreEqual(wanted, [{ phone_country, phone_number }])).toBe(true);
});
