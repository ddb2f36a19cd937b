import { memberOf } from '@/fields/readValue';

/** The maximum number of records in a dashboard widget; undefined when there is no limit. */
export function getRecordsLimit(widgetParams: unknown): number | undefined {
  const recordsLimit = memberOf(memberOf(widgetParams, 'display_options'), 'records_limit');
  const limit = Number(memberOf(recordsLimit, 'limit'));
  return memberOf(recordsLimit, 'enabled') === true && limit > 0 ? limit : undefined;
}
