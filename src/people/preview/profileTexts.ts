import type { MemberModel } from '@/model/people/MemberModel';

/** "Engineer  •  Product  •  Acme", without the parts that are missing. */
export function getFullTitle(...parts: (string | null | undefined)[]): string {
  return parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join('  •  ');
}

export function getAddressText(member: MemberModel): string {
  const { address, locationCity, locationCountry, locationState } = member;
  return [address, locationCity, locationCountry, locationState].filter(Boolean).join(', ');
}

/** Social links are lists; older members have a single text. */
export function getFirstLink(links: string[] | string | null | undefined): string {
  return (Array.isArray(links) ? links[0] : links) ?? '';
}
