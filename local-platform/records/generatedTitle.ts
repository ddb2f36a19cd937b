import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Choice, RecordData } from '../data/types.ts';
import { valueOf } from './computedValues.ts';
import { namedRecord, sourceOf } from './namedRecord.ts';
import { fieldNamed } from './values.ts';

/** A field in a template, or a part of it: "[[client]]" or "[[name.first_name]]". */
const placeholder = /\[\[([^[\].]+)(?:\.(\w+))?\]\]/g;

function templateOf(application: Application) {
  const { is_auto_generated, template } = fieldNamed(application, 'title')?.params ?? {};
  return is_auto_generated === true && typeof template === 'string' ? template : undefined;
}

/** The fields that an application's generated titles name. */
export function fieldsInTitle(application: Application) {
  const named = [...(templateOf(application) ?? '').matchAll(placeholder)].map(([, slug]) => slug);
  return application.structure.filter(({ slug }) => named.includes(slug));
}

/** The title generated from the application's template; undefined when titles are entered by hand. */
export function generatedTitle(data: PlatformData, application: Application, record: RecordData) {
  return templateOf(application)
    ?.replace(placeholder, (_, slug: string, part?: string) => {
      const value = valueOf(data, record, slug);
      const field = fieldNamed(application, slug);
      const choices = (sourceOf(field)?.params.choices ?? []) as Choice[];
      const nameOf = (text: string) =>
        choices.find((choice) => choice.value === text)?.label ??
        namedRecord(data, application, field, text)?.title ??
        text;
      return textOf(part ? (value as { [part: string]: unknown } | null)?.[part] : value, nameOf);
    })
    .trim();
}

function textOf(value: unknown, nameOf: (text: string) => string): string {
  if (value === null || value === undefined) return '';
  if (Array.isArray(value)) return value.map((item) => textOf(item, nameOf)).join(', ');
  if (typeof value === 'object') {
    const { value: choice, date, to_date, sys_root } = value as { [key: string]: unknown };
    return textOf(choice ?? date ?? to_date ?? sys_root, nameOf);
  }
  const text = String(value);
  if (/^\d{4}-\d\d-\d\dT/.test(text)) return text.slice(0, 10);
  return nameOf(text);
}
