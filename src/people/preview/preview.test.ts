/*
 * Checks what is made of a member's data: account names from social links, the contact card and
 * its vCard text, phone numbers, the title, the address and the labels of chosen values. Most
 * cases call plain functions with small literal members. The one for phone numbers runs a hook
 * outside any screen, after loading the phone library it formats with.
 */
import { expect, test } from 'vitest';
import { readPhones } from '@/fields/readPhones';
import { writeVisitCard } from '@/platform/contacts.web';
import { runHook } from '@/stores/testing/runHook';
import { getTransformPhone } from '@/ui/phones/phoneNumbers';
import { loadPhoneLibrary } from '@/ui/phones/usePhoneLibrary';
import { getVisitCardInfo } from './getVisitCardInfo';
import { getAddressText, getFullTitle } from './profileTexts';
import { getLabels } from './usePublicProfile';
import { useWritePhone } from './useWritePhone';

/**
 * Builds a card from a member with a single link, so the first account can only come from that
 * link. If the pattern finds none, the list is empty and the result is undefined.
 */
const accountOf = (network: 'linkedin' | 'facebook' | 'instagram' | 'twitter', link: string) =>
  getVisitCardInfo({ id: 'm1', [network]: [link] }).imAddresses[0]?.username;

// The cases cover links with and without a scheme, a closing slash or a query, and a bare account
// name. Undefined is expected for a company page, a bare domain and a foreign domain. The Facebook
// share link fails because of its query: without it, the pattern would take "1BcD" for an account.
test.each([
  ['linkedin', 'https://www.linkedin.com/in/ada-lovelace', 'ada-lovelace'],
  ['linkedin', 'linkedin.com/in/ada-lovelace/', 'ada-lovelace'],
  ['linkedin', 'https://www.linkedin.com/in/jürgen-maier', 'jürgen-maier'],
  ['linkedin', 'ada-lovelace', 'ada-lovelace'],
  ['linkedin', 'https://www.linkedin.com/company/acme', undefined],
  ['facebook', 'https://facebook.com/ada1815', 'ada1815'],
  ['facebook', 'https://facebook.com/', undefined],
  ['facebook', 'https://www.facebook.com/share/1BcD/?mibextid=ZbWKwL', undefined],
  ['instagram', 'https://instagram.com/ada.l/', 'ada.l'],
  ['instagram', 'https://www.instagram.com/ada.l?igsh=MzRl', 'ada.l'],
  ['twitter', 'https://twitter.com/@ada', 'ada'],
  ['twitter', 'https://x.com/ada?s=21', 'ada'],
  ['twitter', 'https://example.com/ada', undefined],
] as const)('the account of the %s link %s', (network, link, name) => {
  expect(accountOf(network, link)).toBe(name);
});

test('the contact of a member', () => {
  const member = {
    id: 'm1',
    fullName: { first_name: 'Ada', last_name: 'Lovelace' },
    companyName: 'Engines; Inc.',
    email: ['ada@example.com', 'a@example.com'],
    phone: [
      { phone_country: 'DE', phone_number: '30 901820', phone_type: 2 },
      { phone_country: 'US', phone_number: '503 555 0199', phone_extension: '12', phone_type: 1 },
    ],
    // The tests run west of UTC, where midnight UTC is still the day before.
    dob: { date: '1985-12-10T00:00:00Z' },
  };
  // The formatter is passed in directly, so no hook is needed here. With the default one, the
  // numbers would lack their calling codes.
  const card = getVisitCardInfo(member, getTransformPhone);
  expect(card.birthday).toEqual({ day: 10, month: 12, year: 1985 });
  // The order of the phones is kept. The extension follows a comma, so 503 555 0199 with extension
  // 12 ends in "0199,12".
  expect(card.phoneNumbers).toEqual([
    { label: 'mobile', number: '+49 30 901820' },
    { label: 'office', number: '+1 503 555 0199,12' },
  ]);
  // Each line ends with CR LF, the last one too, which is why splitting leaves an empty text at
  // the end. Semicolons and commas separate values in a vCard, so those inside the company and the
  // phone number carry a backslash.
  expect(writeVisitCard(card).split('\r\n')).toEqual([
    'BEGIN:VCARD',
    'VERSION:3.0',
    'N:Lovelace;Ada;;;',
    'FN:Ada Lovelace',
    String.raw`ORG:Engines\; Inc.;`,
    'EMAIL;TYPE=work:ada@example.com',
    'EMAIL;TYPE=work:a@example.com',
    'TEL;TYPE=mobile:+49 30 901820',
    String.raw`TEL;TYPE=office:+1 503 555 0199\,12`,
    'BDAY:1985-12-10',
    'END:VCARD',
    '',
  ]);
});

// The expected text sits beside the phone's fields in each row and is split off by the rest
// pattern, so the phone is read without it.
test.each([
  { phone_country: 'IN', phone_number: '98765 43210', dialled: '+91 98765 43210' },
  // It may be a number of any country: +1 would call somebody in America.
  { phone_country: '', phone_number: '98765 43210', dialled: '98765 43210' },
  { phone_country: '', phone_number: '901820', phone_extension: '12', dialled: '901820 x12' },
])('the number $phone_number in "$phone_country" is $dialled', async ({ dialled, ...number }) => {
  // Awaited first, so that the library is there when the hook formats the number.
  await loadPhoneLibrary();
  const [phone] = readPhones([number]);
  expect(runHook(useWritePhone)(phone!)).toBe(dialled);
});

test('the texts of a member', () => {
  // The empty department disappears with its separator, and the spaces around the company are
  // trimmed.
  expect(getFullTitle('Engineer', '', ' Acme ')).toBe('Engineer  •  Acme');
  const address = {
    address: 'Main St 1',
    locationCity: 'Paris',
    locationState: 'Texas',
    locationCountry: 'US',
  };
  // The country comes before the state, whatever the order of the properties.
  expect(getAddressText({ id: 'm1', ...address })).toBe('Main St 1, Paris, US, Texas');
});

test('labels are those of whole values, choices before tags', () => {
  const choices = [
    { id: '1', label: 'Sailing' },
    { id: '12', label: 'Chess' },
  ];
  // Values are compared as whole ids: "10" matches neither "1" nor "12" and yields no label. The
  // result follows the order of the lists, so "Chess" precedes "Falconry" although t1 stands first
  // in the text.
  expect(getLabels('t1,10,12', choices, [{ id: 't1', label: 'Falconry' }])).toEqual(['Chess', 'Falconry']);
  expect(getLabels(undefined, choices, [])).toEqual([]);
});
