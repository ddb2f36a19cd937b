/*
 * Calculates the figure of a number widget for its time frame and for the period before. The
 * parameters first lead to an application and its matching records; these are then narrowed to
 * each period and reduced to a number. A widget whose application or fields cannot be found gets
 * zeros marked as invalid instead of an error.
 */
import type { JsonObject, RecordData } from '../data/types.ts';
import { aggregate } from '../records/computedValues.ts';
import { createDateContext } from '../records/dateConditions.ts';
import { compileFilter } from '../records/matchesFilter.ts';
import { fieldNamed } from '../records/values.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { hasFields, measuredApplication, measuredRecords, numbersOf } from './measuredRecords.ts';
import { timeFrameFilters } from './timeWindows.ts';

/** The calculated number of a widget, and that of the previous period. */
export function widgetFigure(request: PlatformRequest, params: JsonObject) {
  const application = measuredApplication(request, params);
  const timeFrame = (params.time_frame ?? {}) as { date_field?: string };
  const name = String(params.function_type || 'count');
  const slug = String(params.field_slug ?? '');
  // The date field is named too, since calculated values are present only for named fields, and
  // the period filters below read it.
  const named = [slug, timeFrame.date_field ?? ''];
  if (!application || !hasFields(application, named))
    return { current_value: 0, previous_value: 0, invalid: true };
  const records = measuredRecords(request, application, params.filter, named);
  // Without a field there is nothing to aggregate, so the records are counted, whatever the
  // function.
  const figure = (items: RecordData[]) =>
    name === 'count' || !slug
      ? items.length
      : aggregate(name, numbersOf(items, fieldNamed(application, slug)));

  const { now, dayOf } = createDateContext(request.user.timezone);
  // Today is the member's day, not that of the server.
  const filters = timeFrameFilters(timeFrame, dayOf(now));
  if (!filters) return { current_value: figure(records), previous_value: 0, invalid: false };
  // The same conditions as in the widget's drill-in.
  const within = (filter: JsonObject) => records.filter(compileFilter(filter, application, request));
  return {
    current_value: figure(within(filters.current)),
    previous_value: figure(within(filters.previous)),
    invalid: false,
  };
}
