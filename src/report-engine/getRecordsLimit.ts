import { memberOf } from '@/fields/readValue';

/** How many records a dashboard's widget shows at most; nothing when it shows them all. */
export function getRecordsLimit(widgetParams: unknown): number | undefined {
  const recordsLimit = memberOf(memberOf(widgetParams, 'display_options'), 'records_limit');
  const limit = Number(memberOf(recordsLimit, 'limit'));
  return memberOf(recordsLimit, 'enabled') === true && limit > 0 ? limit : undefined;
}
