import { expect, test } from 'vitest';
import {
  getFormattedPhoneNumber,
  getPhonePlaceholderNumber,
  getTransformPhone,
  isValidPhone,
  readPhoneNumber,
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
  ['DE', '030 / 90 18 20', 'DE 30 901820'],
  ['DE', '+49 (0) 30 / 90 18 20 - 1234', 'DE 30 9018201234'],
  ['DE', 'Mobile +49 151 23456789', 'DE 1512 3456789'],
  ['DE', '0151/23456789 (privat)', 'DE 1512 3456789'],
  ['DE', 'Tel: +1 503 555 0199', 'US 503 555 0199'],
  ['DE', '0033 1 23 45 67 89', 'FR 1 23 45 67 89'],
  ['US', '0065 6234 5678', 'SG 6234 5678'],
  ['AU', '0049 30 901820', 'DE 30 901820'],
  ['US', '011 49 30 901820', 'DE 30 901820'],
  ['US', 'tel:+15035550199', 'US 503 555 0199'],
  ['US', '503 555 0199 x12', 'US 503 555 0199 x12'],
  ['US', '+1 (503) 555-0199 ext. 12', 'US 503 555 0199 x12'],
  ['US', '\u202A+49 170 1234567\u202C', 'DE 170 1234567'],
  ['US', '+1 800 555 0199', 'US 800 555 0199'],
  ['US', '+1 416 555 0199', 'CA 416 555 0199'],
  ['US', '416 555 0199', 'US 416 555 0199'],
  ['JP', '０３－１２３４－５６７８', 'JP 3 1234 5678'],
  ['IN', '०९८७६५४३२१०', 'IN 98765 43210'],
  ['GB', 'Tel. +44 (0)20 7946 0958', 'GB 20 7946 0958'],
  ['', '+354 581 2345', 'IS 581 2345'],
  // Still being typed.
  ['DE', '+4', undefined],
  ['DE', '030 901820 oder 0171 2345678', undefined],
  ['US', '1-800-FLOWERS', undefined],
  ['DE', 'none', undefined],
])('in a row of "%s", "%s" is %s', (country, text, read) => {
  const phone = readPhoneNumber(text, country);
  const extension = phone?.phone_extension ? ` x${phone.phone_extension}` : '';
  expect(phone && `${phone.phone_country} ${phone.phone_number}${extension}`).toBe(read);
});
