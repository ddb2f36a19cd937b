import type { PlatformData } from '../data/PlatformData.ts';
import type { Field } from '../data/types.ts';
import { choiceOf, choicesOf } from '../fields/choicesOf.ts';
import { list, textPart } from './readValue.ts';

// Names, addresses and tags as the app shows them.

/** The title of a name is stored as a choice. */
export function writeTitle(title: unknown, params: Field['params']): string {
  return choiceOf(params, title)?.label ?? '';
}

export function writeName(name: unknown, params: Field['params']): string {
  const shown = (params.display_fields ?? []) as string[];
  return [
    shown.includes('title') ? writeTitle(textPart(name, 'title'), params) : '',
    textPart(name, 'first_name'),
    shown.includes('middle_name') ? textPart(name, 'middle_name') : '',
    textPart(name, 'last_name'),
  ]
    .map((text) => text.trim())
    .filter(Boolean)
    .join(' ');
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
