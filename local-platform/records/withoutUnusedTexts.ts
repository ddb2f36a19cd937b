import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, RecordData } from '../data/types.ts';

/** Up to so many values, a phone bears whole records. */
const MOST_VALUES = 500_000;

const textTypes = ['textfield', 'textareafield', 'richtextareafield'];

/**
 * Leaves the texts out of many records that no view or widget of their table names in its settings, nor does the request:
 * the app asks again when it needs others. It compares unique ones itself.
 */
export function withoutUnusedTexts(
  data: PlatformData,
  { id, structure }: Application,
  records: RecordData[],
  request: object,
): RecordData[] {
  if (records.length * structure.length <= MOST_VALUES) return records;
  const states = data.reports.group(id).map(({ state }) => state);
  const widgets = data.widgets.filter(({ params }) => params.application === id).map(({ params }) => params);
  const settings = JSON.stringify([request, states, widgets]);
  // An address like "place.city" names a part of a field.
  const isNamed = (slug: string) => settings.includes(`"${slug}"`) || settings.includes(`"${slug}.`);
  const unused = new Set(
    structure
      .filter((field) => textTypes.includes(field.field_type) && !field.params.unique && !isNamed(field.slug))
      .map(({ slug }) => slug),
  );
  return records.map(
    (record) =>
      Object.fromEntries(Object.entries(record).filter(([slug]) => !unused.has(slug))) as RecordData,
  );
}
