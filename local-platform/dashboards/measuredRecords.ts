import type { Application, Field, JsonObject, RecordData } from '../data/types.ts';
import { presentFields } from '../records/computedValues.ts';
import { compileFilter, filteredFields } from '../records/matchesFilter.ts';
import { numbersIn } from '../records/numbersIn.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';

/** The application that a widget measures; undefined if it was deleted or the member may not see it. */
export function measuredApplication(request: PlatformRequest, params: JsonObject): Application | undefined {
  const { data, access } = request;
  const application = data.applications.get(String(params.application));
  const isDeleted = Boolean(data.solutions.get(application?.solution)?.delete_date);
  return application && !isDeleted && access.seesApplication(application) ? application : undefined;
}

/** Whether all of these fields exist, or the fields of which they are parts; empty slugs name none. */
export function hasFields({ structure }: Application, slugs: (string | null | undefined)[]): boolean {
  const known = new Set(structure.map(({ slug }) => slug));
  return slugs.every((slug) => !slug || known.has(slug.split('.')[0]!));
}

/**
 * The records that match a widget's filter. Of the calculated values, they only have those of the fields in the
 * filter and in `slugs`.
 */
export function measuredRecords(
  request: PlatformRequest,
  application: Application,
  filter: unknown,
  slugs: string[],
): RecordData[] {
  const { data, access } = request;
  const records = access.recordsOf(application).filter((record) => !record.deleted_date.date);
  const named = new Set([...slugs, ...filteredFields(filter)]);
  return presentFields(data, application, records, named).filter(compileFilter(filter, application, request));
}

/** The numbers that the records have in a field; a lookup can have several. Empty values are left out. */
export function numbersOf(records: RecordData[], field: Field | undefined): number[] {
  return field
    ? numbersIn(
        records.map((record) => record[field.slug]),
        field,
      )
    : [];
}
