/*
 * Small helpers to find a field by its slug and to read and compare stored values.
 */
import type { Application } from '../data/types.ts';

export function fieldNamed(application: Application, slug: string) {
  return application.structure.find((field) => field.slug === slug);
}

export function idList(value: unknown): string[] {
  return Array.isArray(value) ? value.filter((item) => typeof item === 'string') : [];
}

export function isSame(a: unknown, b: unknown) {
  // Null equals undefined here, and the order of keys in objects counts.
  return a === b || JSON.stringify(a ?? null) === JSON.stringify(b ?? null);
}
