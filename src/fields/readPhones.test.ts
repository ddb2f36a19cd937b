/*
 * Checks that `readPhones` keeps whole entries as they are, drops those without a number and
 * accepts a bare text.
 */
import { expect, test } from 'vitest';
import { readPhones } from './readPhones';

const phone = {
  phone_country: 'de',
  phone_number: '030901820',
  phone_extension: '12',
  phone_type: 2,
  sys_root: '+49 30 901820 ext. 12',
};

test('numbers keep all that they have, as each change stores the whole list again', () => {
  const numbers = [phone, { ...phone, id: 'a' }];
  // `toStrictEqual` also fails if the first entry gains an `id` that is undefined.
  expect(readPhones(numbers)).toStrictEqual(numbers);
  expect(readPhones([{ ...phone, phone_number: '' }, [phone, phone], null])).toEqual([]);
});

test('a number that was stored as a text stays when another one is added', () => {
  expect(readPhones('+49 30 901820')).toMatchObject([{ phone_country: '', phone_number: '+49 30 901820' }]);
});
