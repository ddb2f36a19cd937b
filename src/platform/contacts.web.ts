import type { ContactCard, Contacts } from './contacts.types';

const escape = (text: string) =>
  text.replace(/[\\,;]/g, String.raw`\$&`).replace(/\r\n|\r|\n/g, String.raw`\n`);

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The contact as a vCard file. */
export function writeVisitCard(card: ContactCard): string {
  const { familyName, givenName, displayName, company, department, jobTitle, birthday } = card;
  const lines: [name: string, ...values: string[]][] = [
    ['N', familyName, givenName, '', '', ''],
    ['FN', displayName],
    ['ORG', company, department],
    ['TITLE', jobTitle],
    ...card.emailAddresses.map(({ label, email }): [string, string] => [`EMAIL;TYPE=${label}`, email]),
    ...card.phoneNumbers.map(({ label, number }): [string, string] => [`TEL;TYPE=${label}`, number]),
    ...card.imAddresses.map(({ service, username }): [string, string] => [
      `X-SOCIALPROFILE;TYPE=${service.toLowerCase()}`,
      username,
    ]),
  ];
  if (birthday) {
    const { year, month, day } = birthday;
    lines.push(['BDAY', `${year}-${twoDigits(month)}-${twoDigits(day)}`]);
  }
  const written = lines
    .filter(([name, ...values]) => name === 'FN' || values.some(Boolean))
    .map(([name, ...values]) => `${name}:${values.map(escape).join(';')}`);
  return ['BEGIN:VCARD', 'VERSION:3.0', ...written, 'END:VCARD', ''].join('\r\n');
}

/** A browser has no address book: the contact is downloaded as a file that every address book reads. */
export const contacts: Contacts = {
  async add(card) {
    const uri = URL.createObjectURL(new Blob([writeVisitCard(card)], { type: 'text/vcard' }));
    const link = document.createElement('a');
    link.href = uri;
    link.download = `${card.displayName || 'contact'}.vcf`;
    link.click();
    setTimeout(() => URL.revokeObjectURL(uri), 60_000);
  },
};
