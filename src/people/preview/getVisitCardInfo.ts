/*
 * Turns a member into the contact card that is handed to the phone's address book. Missing texts
 * become empty and missing lists stay empty, while a missing or unreadable birthday is left
 * undefined. Social links are first made into full profile addresses and then matched against one
 * pattern for each network, which captures the account name.
 */
import { asWallClock } from '@/fields/dates/timeZone';
import { withDialledExtension } from '@/fields/phoneNumbers';
import { readPhones } from '@/fields/readPhones';
import { getProfileUrl, type SocialNetwork } from '@/fields/socialNetworks';
import { getPhoneTypeName, type PhoneEntry } from '@/model/fields/phones';
import { shownDepartment } from '@/model/people/departments';
import type { MemberModel } from '@/model/people/MemberModel';
import type { ContactCard } from '@/platform/contacts.types';
import { getProfileImageURL } from '@/utils/fileAddresses';
import { getFirstLink } from './profileTexts';

/**
 * The scheme is optional, so a link typed as "linkedin.com/in/ada-lovelace/" is found as well. The
 * raw strings keep their backslashes for the regular expression.
 */
const SCHEME = String.raw`^(?:https?:\/\/)?`;
/** Phones share profiles with a query that only counts visits. On Facebook, it can follow the id of a post. */
const END = String.raw`\/*(?:\?.*)?$`;

/** Captures the account name in the address of a profile. */
const accountPatterns: [network: SocialNetwork, service: string, pattern: RegExp][] = [
  [
    'linkedin',
    'LinkedIn',
    new RegExp(String.raw`${SCHEME}(?:\w{2,3}\.)?linkedin\.com\/(?:pub|in)\/([^/?#]+)`, 'i'),
  ],
  [
    'facebook',
    'Facebook',
    new RegExp(
      String.raw`${SCHEME}(?:www\.|[a-z]{2}-[a-z]{2}\.)?facebook\.com\/(?:\w*#!\/)?(?:pages\/)?(?:[\w-]+\/)*?(\d*[^\d/?#][^/?#]*)\/?$`,
      'i',
    ),
  ],
  [
    'instagram',
    'Instagram',
    new RegExp(String.raw`${SCHEME}(?:www\.)?instagram\.com\/(?:#!\/)?@?([\w.]+)${END}`, 'i'),
  ],
  [
    'twitter',
    'Twitter',
    new RegExp(String.raw`${SCHEME}(?:www\.)?(?:twitter|x)\.com\/(?:#!\/)?@?(\w+)${END}`, 'i'),
  ],
];

function getBirthday(date: string | null | undefined): ContactCard['birthday'] {
  if (!date) return undefined;
  // The local getters below must give the day as it was written: "1985-12-10T00:00:00Z" stays the
  // 10th even west of UTC.
  const day = asWallClock(date);
  // An unreadable date would otherwise put NaN into all three numbers.
  if (Number.isNaN(day.getTime())) return undefined;
  // Date counts months from 0, so December is 11 there and 12 on the card.
  return { day: day.getDate(), month: day.getMonth() + 1, year: day.getFullYear() };
}

/**
 * The member as a contact for the phone's address book.
 *
 * @param writePhone returns the full number, with its calling code
 */
export function getVisitCardInfo(
  member: MemberModel,
  writePhone = (phone: PhoneEntry) => phone.phone_number,
): ContactCard {
  const { first_name: givenName, last_name: familyName } = member.fullName ?? {};
  return {
    company: member.companyName ?? '',
    emailAddresses: (member.email ?? []).map((email) => ({ label: 'work', email })),
    familyName: familyName ?? '',
    givenName: givenName ?? '',
    displayName: `${givenName ?? ''} ${familyName ?? ''}`.trim(),
    jobTitle: member.job_title ?? '',
    department: shownDepartment(member.department ?? ''),
    phoneNumbers: readPhones(member.phone).map((phone) => ({
      label: getPhoneTypeName(phone.phone_type) ?? 'other',
      number: withDialledExtension(writePhone(phone)),
    })),
    birthday: getBirthday(member.dob?.date),
    imAddresses: accountPatterns.flatMap(([network, service, pattern]) => {
      const username = pattern.exec(getProfileUrl(network, getFirstLink(member[network])))?.[1];
      return username ? [{ service, username }] : [];
    }),
    thumbnailPath: getProfileImageURL(member.profileImage?.[0], 200, 200),
  };
}
