/*
 * Handles logged time, a list of logs with a stored total. Sorting, grouping and texts read the
 * total through getTotal and do not add up the logs. Merging starts from the logs instead: it
 * combines those of three versions and has toTimeTrackingValue make a new value from them.
 */
import { FieldType } from '@/model/fields/FieldType';
import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { isEmpty } from '@/utils/isEmpty';
import { defaultValue, iconColor } from '../configParts';
import { getFormatTimeByDuration } from '../dates/durations';
import { getTime } from '../dates/timeZone';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { mergeEntriesOf } from '../mergeValues';
import { matchesNumber, toNumber } from '../numberComparisons';
import { joinTexts, memberOf, singleValue, textMember } from '../readValue';
import { toTimeTrackingValue } from '../timeLogTotals';

/** The logged time in seconds. */
function getTotal(value: unknown) {
  return toNumber(memberOf(singleValue(value), 'total_duration')) || 0;
}

/** Logs have no id: they are told apart by their member and time, however the time is written. */
function getLogKey(log: unknown) {
  const time = textMember(log, 'date_time');
  // A time that getTime cannot read is used as it is written. Otherwise a member's logs with
  // different unreadable times would share a key and pass for the same log.
  return `${textMember(log, 'user_id')} ${getTime(time) || time}`;
}

export const TimeTrackingFieldConfig: FieldConfig = {
  name: FieldType.timetrackingfield,
  label: 'field-types.time-tracking.title',
  icon: 'time-tracking',
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('timetrackingfield'),

  // This is the bare number of seconds, such as "5400" for an hour and a half; findValue and
  // recordTitle format it.
  getValue: (_field, fallback, value) => (isEmpty(singleValue(value)) ? fallback : String(getTotal(value))),
  // A total of 0 becomes -1, as does a missing one, so both sort below any logged second.
  sortValue: (_field, value) => getTotal(value) || -1,
  groupValue: (value) => (getTotal(value) ? `-${getTotal(value)}` : ''),
  collapsedTitle: (_field, value) => getFormatTimeByDuration(getTotal(value)) || undefined,
  filterPredicate({ comparison, value: wanted }, _field, value) {
    // Looks at the logs and not at the total: a log of 0 seconds is enough for the value not to be
    // empty.
    const hasNoLogs = isEmpty(memberOf(singleValue(value), 'time_track_logs'));
    return matchesNumber(comparison, getTotal(value), toNumber(wanted) || 0, hasNoLogs);
  },
  findValue: (_field, fallback, value) =>
    isEmpty(singleValue(value)) ? fallback : getFormatTimeByDuration(getTotal(value)),
  // The condition holds the seconds themselves and not a value with a total, so getTotal is not
  // used.
  spotlightValue: (_field, conditionValue) => getFormatTimeByDuration(toNumber(conditionValue), true),
  recordTitle: (_field, value) => joinTexts(value, (item) => getFormatTimeByDuration(getTotal(item))),
  // The totals cannot be merged directly. If 60 seconds were opened, one side logs 30 more and the
  // other 10, the versions say 90 and 70, but the logs together make 100.
  mergeValue: (_field, opened, mine, stored) => {
    return toTimeTrackingValue(
      mergeEntriesOf<TimeLogModel>('time_track_logs', getLogKey, [opened, mine, stored]),
    );
  },
  recordTemplate: defaultValue,
};
