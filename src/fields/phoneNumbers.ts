import { asList, plainText, textMember } from './readValue';

/** Removes spaces and punctuation, so that only the digits are compared. */
function digitsOf(text: string): string {
  return text.replaceAll(/\D/g, '');
}

function somePhone(
  wanted: unknown,
  phones: unknown,
  test: (digits: string, wantedDigits: string) => boolean,
): boolean {
  const wantedDigits = digitsOf(plainText(wanted));
  if (!wantedDigits) return false;
  return asList(phones).some((phone) => test(digitsOf(textMember(phone, 'phone_number')), wantedDigits));
}

export function isSomePhoneNumbersAreEqual(wanted: unknown, phones: unknown): boolean {
  return somePhone(wanted, phones, (digits, wantedDigits) => digits === wantedDigits);
}

export function isSomePhoneNumberContains(wanted: unknown, phones: unknown): boolean {
  return somePhone(wanted, phones, (digits, wantedDigits) => digits.includes(wantedDigits));
}
