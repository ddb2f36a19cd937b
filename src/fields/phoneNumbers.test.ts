import { expect, test } from 'vitest';
import { getPhoneSpellings } from './phoneNumbers';

test.each([
  { phone_country: 'DE', phone_number: '030 1234', spellings: ['030 1234', '+49 030 1234', '+490301234'] },
  { phone_country: 'PR', phone_number: '787 555', spellings: ['787 555', '+1 787 555', '+1787555'] },
  { phone_number: '503 555', spellings: ['503 555', '+1 503 555', '+1503555'] },
  { phone_country: 'somewhere', phone_number: '503 555', spellings: ['503 555'] },
])('a search finds $phone_number in $phone_country as $spellings', ({ spellings, ...phone }) => {
  expect(getPhoneSpellings(phone)).toEqual(spellings);
});
