import type { Application, RecordData } from '../data/types.ts';

export function fieldNamed(application: Application, slug: string) {
  return application.structure.find((field) => field.slug === slug);
}

export function idList(value: unknown): string[] {
  return Array.isArray(value) ? value.filter((item) => typeof item === 'string') : [];
}

export function isSame(a: unknown, b: unknown) {
  return a === b || JSON.stringify(a ?? null) === JSON.stringify(b ?? null);
}

/** The value of a field, or of a part of it; null when there is none. */
export function valueAt(record: RecordData, slug: string, part: string | undefined): unknown {
  const value = record[slug] ?? null;
  if (!part) return value;
  const holder = (Array.isArray(value) ? value.flat(Infinity)[0] : value) as {
    [key: string]: unknown;
  } | null;
  return holder?.[part] ?? null;
}
