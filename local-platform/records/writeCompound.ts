import type { Choice, Field } from '../data/types.ts';
import { textPart } from './readValue.ts';

// Names and addresses as cells show them.

/** The title of a name is stored as a choice. */
export function writeTitle(title: unknown, { choices }: Field['params']): string {
  return ((choices ?? []) as Choice[]).find(({ value }) => value === title)?.label ?? '';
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
