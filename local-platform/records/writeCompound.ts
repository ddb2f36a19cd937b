import type { PlatformData } from '../data/PlatformData.ts';
import type { Field, Member, RecordData } from '../data/types.ts';
import { choiceOf, choicesOf } from '../fields/choicesOf.ts';
import { sourceOf } from './namedRecord.ts';
import { list, plain, textPart } from './readValue.ts';

// Choices, names, addresses and tags as the app shows them.

/** The title of a name is a choice, too. */
export function writeChoice(entry: unknown, params: Field['params']): string {
  return choiceOf(params, entry)?.label ?? '';
}

/** Returns a function that writes a stored part of a name, an address or a period: the title of a name is a choice. */
export function partWriter(field: Field | undefined, part: string | undefined): (stored: unknown) => unknown {
  const source = sourceOf(field);
  const isTitle = part === 'title' && source?.field_type === 'fullnamefield';
  return (stored) => (isTitle ? writeChoice(stored, source.params) : stored);
}

export function writeName(name: unknown, params: Field['params']): string {
  const shown = (params.display_fields ?? []) as string[];
  return [
    shown.includes('title') ? writeChoice(textPart(name, 'title'), params) : '',
    textPart(name, 'first_name'),
    shown.includes('middle_name') ? textPart(name, 'middle_name') : '',
    textPart(name, 'last_name'),
  ]
    .map((text) => text.trim())
    .filter(Boolean)
    .join(' ');
}

/** The name of a member, who is shown without a title and a middle name. */
export function memberName(member: RecordData | undefined): string {
  return ['first_name', 'last_name']
    .map((key) => textPart(member?.full_name, key))
    .filter(Boolean)
    .join(' ');
}

/** Invited members have no name yet: their address is shown. */
export function writeMember(member: Member | undefined): string {
  return memberName(member) || plain(member?.email?.[0]);
}

export function writeAddress(address: unknown): string {
  return ['address', 'address2', 'city', 'state', 'zip', 'country']
    .map((key) => textPart(address, `location_${key}`))
    .filter(Boolean)
    .join(', ');
}

/** In the order of the workspace's tags, followed by those that only the field has. */
export function writeTags(data: PlatformData, value: unknown, params: Field['params']): string {
  const ids = list(value);
  const labels = new Map(data.tags.filter(({ id }) => ids.includes(id)).map(({ id, label }) => [id, label]));
  for (const { value: id, label } of choicesOf(params)) if (ids.includes(id)) labels.set(id, label);
  return [...labels.values()].join(', ');
}
