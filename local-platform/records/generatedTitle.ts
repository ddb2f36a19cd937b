import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Choice, RecordData } from '../data/types.ts';
import { valueOf } from './computedValues.ts';
import { fieldNamed } from './values.ts';

/** The title generated from the application's template; undefined when titles are entered by hand. */
export function generatedTitle(data: PlatformData, application: Application, record: RecordData) {
  const { is_auto_generated, template } = fieldNamed(application, 'title')?.params ?? {};
  if (is_auto_generated !== true || typeof template !== 'string') return undefined;
  return template
    .replace(/\[\[([^[\].]+)(?:\.(\w+))?\]\]/g, (_, slug: string, part?: string) => {
      const value = valueOf(data, record, slug);
      const choices = (fieldNamed(application, slug)?.params.choices ?? []) as Choice[];
      return textOf(data, choices, part ? (value as { [part: string]: unknown } | null)?.[part] : value);
    })
    .trim();
}

function textOf(data: PlatformData, choices: Choice[], value: unknown): string {
  if (value === null || value === undefined) return '';
  if (Array.isArray(value)) return value.map((item) => textOf(data, choices, item)).join(', ');
  if (typeof value === 'object') {
    const { value: choice, date, to_date, sys_root } = value as { [key: string]: unknown };
    return textOf(data, choices, choice ?? date ?? to_date ?? sys_root);
  }
  const text = String(value);
  if (/^\d{4}-\d\d-\d\dT/.test(text)) return text.slice(0, 10);
  return choices.find((choice) => choice.value === text)?.label ?? data.records.get(text)?.title ?? text;
}
