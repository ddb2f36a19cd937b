import type { Application, Field, RecordData } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { valueOf } from './computedValues.ts';
import { dateStyleOf, type DateStyle } from './dateTexts.ts';
import { fitsTitle, writeInTitle } from './titleTexts.ts';
import { fieldNamed } from './values.ts';

/** A field in a template, or a part of it: "[[client]]" or "[[first_created.by]]". */
const placeholder = /\[\[([^[\]]+)\]\]/;

function templateOf(application: Application) {
  const { is_auto_generated, template } = fieldNamed(application, 'title')?.params ?? {};
  return is_auto_generated === true && typeof template === 'string' ? template : undefined;
}

/** The fields that an application's generated titles name. */
export function fieldsInTitle(application: Application) {
  const parts = (templateOf(application) ?? '').split(placeholder);
  const named = parts.filter((_, index) => index % 2 === 1).map((token) => token.split('.')[0]);
  return application.structure.filter(({ slug }) => named.includes(slug));
}

/**
 * The title generated from the application's template, with the dates of who saves the record; undefined when titles
 * are entered by hand.
 */
export function generatedTitle(
  { data, member }: Pick<Actor, 'data' | 'member'>,
  application: Application,
  record: RecordData,
) {
  const style = dateStyleOf(data.users.get(member.user) ?? { timezone: 'UTC', locale: '' });
  const textOf = (token: string) => {
    const [slug = '', part] = token.split('.');
    const held = fieldNamed(application, slug);
    if (!held || slug === 'followed_by') return '';
    const value = valueOf(data, record, slug);
    const [field, shown] = part ? partOfStamp(held, value, part, style) : [held, value];
    return fitsTitle(field.field_type)
      ? writeInTitle(shown, field, { data, application, held: field, style })
      : '';
  };
  return (
    templateOf(application)
      ?.split(placeholder)
      // Titles have no single brackets.
      .map((text, index) => (index % 2 === 1 ? textOf(text) : text.replaceAll(/[[\]]/g, '')))
      .join('')
      .trim()
  );
}

/** Who created or last updated a record is written as a member, and when as a date. Other types have no parts here. */
function partOfStamp(held: Field, value: unknown, part: string, { clockOf }: DateStyle): [Field, unknown] {
  if (!/^(firstcreated|lastupdated)field$/.test(held.field_type)) return [{ ...held, field_type: '' }, null];
  const { by, on } = (value ?? {}) as { by?: string; on?: string };
  if (part === 'by') return [{ ...held, field_type: 'userfield' }, by];
  const { date_format: display_format, include_time } = held.params;
  const field = { ...held, field_type: 'datefield', params: { display_format } };
  if (include_time === true || !on) return [field, { date: on, include_time }];
  return [field, { date: new Date(clockOf(Date.parse(on))).toISOString() }];
}
