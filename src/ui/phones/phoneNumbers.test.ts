import { expect, test } from 'vitest';
import {
  getFormattedPhoneNumber,
  getPhonePlaceholderNumber,
  getTransformPhone,
  isValidPhone,
  readInternationalNumber,
} from './phoneNumbers';

test.each([
  { country: 'US', number: '2133734253', extension: '12', shown: '+1 213 373 4253 x12', isValid: true },
  { country: 'de', number: '030 901820', extension: '', shown: '+49 30 901820', isValid: true },
  { country: '', number: '+33 1 42 68 53 00', extension: '', shown: '+33 1 42 68 53 00', isValid: true },
  { country: '', number: '2133734253', extension: '', shown: '+1 213 373 4253', isValid: false },
  { country: 'US', number: '12345', extension: '', shown: '12345', isValid: false }, // invalid: shown as stored
  { country: 'US', number: 'none', extension: '', shown: 'none', isValid: false },
  { country: 'US', number: '', extension: '', shown: '', isValid: false },
])('"$number" in "$country"', ({ country, number, extension, shown, isValid }) => {
  const phone = { phone_country: country, phone_number: number, phone_extension: extension };
  expect(getTransformPhone(phone)).toBe(shown);
  expect(isValidPhone(phone)).toBe(isValid);
});

test('numbers are written as in their country, without the calling code', () => {
  expect(getFormattedPhoneNumber('2133734253', 'us')).toBe('213 373 4253');
  expect(getFormattedPhoneNumber('x', 'US')).toBe('x');
  expect(getPhonePlaceholderNumber('DE')).toBe('1512 3456789');
  expect(getPhonePlaceholderNumber('XX')).toBe('(555) 555-5555');
});

test.each([
  ['+47 22 12 34 56', 'NO', '22 12 34 56'],
  ['0065 6234 5678', 'SG', '6234 5678'],
  ['+354 581 2345', 'IS', '581 2345'],
  ['+4', undefined, undefined], // Still being typed.
])('"%s" brings its own country', (text, country, number) => {
  const phone = readInternationalNumber(text);
  expect([phone?.phone_country, phone?.phone_number]).toEqual([country, number]);
});
