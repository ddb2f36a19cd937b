/*
 * Combines a date range with the completion state of a status, and derives from both whether a
 * record is complete, overdue or in progress. readDueDate splits the stored value into these
 * parts, and getGroup turns them into a group that also serves as the collapsed title. The due end
 * leads in sorting, grouping and getValue, and the start only stands in for it when filtering.
 * Because completion is stored beside the dates, edits have to carry it along.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getSetting } from '@/model/fields/missingSettings';
import { Comparisons } from '@/model/reports/Comparisons';
import { DueDateGroup } from '@/model/reports/DueDateGroup';
import { getChoice } from '../choices';
import { disableField, iconColor } from '../configParts';
import { matchesDateCondition } from '../dates/dateFilter';
import { conditionLabel } from '../dates/datePresetLabels';
import { mergeDateRange } from '../dates/dateRangeEditing';
import { getFormattedDateRange, readDateRange } from '../dates/dateRanges';
import { dateSortKey, getDefaultDay } from '../dates/dateValues';
import { getIsOverdue, getUtcDate } from '../dates/timeZone';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { joinTexts, memberOf, singleValue, statusOf, textMember } from '../readValue';

/**
 * Completion must be exactly true; a missing or null flag reads as not complete.
 */
function readDueDate(value: unknown) {
  const single = singleValue(value);
  const { from_date: start, to_date: due } = readDateRange(single);
  return {
    start,
    due,
    isComplete: memberOf(single, 'status_is_completed') === true,
    statusUpdatedOn: textMember(single, 'status_updated_on'),
  };
}

/**
 * The order of the checks matters: a record without a due date is Empty even if its status is
 * complete, and a completed one is never reported as Overdue.
 */
function getGroup(value: unknown): DueDateGroup {
  const { due, isComplete, statusUpdatedOn } = readDueDate(value);
  if (!due) return DueDateGroup.Empty;
  if (isComplete) return DueDateGroup.Complete;
  // Completed records have already returned, so completion is passed as false.
  return getIsOverdue(false, due.date, due.include_time, statusUpdatedOn)
    ? DueDateGroup.Overdue
    : DueDateGroup.InProgress;
}

/**
 * A group's position in this list is its sort key, so reordering the members of DueDateGroup
 * reorders the groups on screen.
 */
const groupOrder: readonly unknown[] = Object.values(DueDateGroup);

function getText(field: FieldModel, value: unknown, stores: FieldStores | undefined, includeYear?: boolean) {
  const displayFormat = getSetting('duedatefield', field.params, 'display_format');
  const { start, due } = readDueDate(value);
  const locale = stores?.userPreferencesStore?.selectedLocale;
  return getFormattedDateRange({ from_date: start, to_date: due }, displayFormat, locale, includeYear);
}

/**
 * In completeEdited the order of the spreads decides which value wins. The stored status comes
 * first, the edited dates go over it, and a newly given status goes last with the current time. An
 * edit of the dates alone therefore keeps the stored completion, and an empty edit is returned
 * unchanged.
 */
export const DueDateFieldConfig: FieldConfig = {
  name: FieldType.duedatefield,
  label: 'field-types.due-date.title',
  icon: 'due-date',
  hasDefaultTab: true,
  width: 232,
  getIconColor: iconColor('duedatefield'),
  isDisabled: (application) => disableField(application, FieldType.statusfield),
  disabledErrorMessage: 'field-types.due-date.required-status-field',

  getValue(_field, fallback, value) {
    const { due } = readDueDate(value);
    return due ? getUtcDate(due.date, due.include_time).toISOString() : fallback;
  },
  sortValue(fieldOrGroup, value, _stores, groupKeyMode) {
    // Outside group mode records sort by due date. In group mode the first argument is the group
    // itself, and its position is returned, or undefined for an unknown group.
    if (!groupKeyMode) return dateSortKey(readDueDate(value).due);
    const position = groupOrder.indexOf(fieldOrGroup);
    return position === -1 ? undefined : position;
  },
  groupValue: getGroup,
  // Without a due date there is no title, so the Empty group does not appear as one.
  collapsedTitle: (_field, value) => (readDueDate(value).due ? getGroup(value) : undefined),
  filterPredicate({ comparison, value: wanted }, _field, value) {
    const { start, due, isComplete, statusUpdatedOn } = readDueDate(value);
    // A record that has only a start date is filtered by that start.
    const tested = due ?? start;
    if (comparison === Comparisons.is_overdue || comparison === Comparisons.is_not_overdue) {
      const isOverdue = getIsOverdue(isComplete, tested?.date, tested?.include_time, statusUpdatedOn);
      // One test serves both comparisons: for a record that is not overdue, is_not_overdue
      // compares false with false and matches, while is_overdue compares false with true and does
      // not.
      return isOverdue === (comparison === Comparisons.is_overdue);
    }
    return matchesDateCondition(comparison, tested, wanted);
  },
  findValue: (field, fallback, value, stores) => getText(field, value, stores) || fallback,
  spotlightValue: conditionLabel,
  recordTitle: (field, value, stores) => joinTexts(value, (item) => getText(field, item, stores, true)),
  mergeValue: mergeDateRange,
  // Editors return the dates alone.
  completeEdited: (edited, stored, status) =>
    edited && {
      status_is_completed: memberOf(stored, 'status_is_completed'),
      status_updated_on: memberOf(stored, 'status_updated_on'),
      ...edited,
      ...(status && {
        status_is_completed: getChoice(status.field, statusOf(status.value))?.is_complete === true,
        status_updated_on: new Date().toISOString(),
      }),
    },
  // A new record starts incomplete, with no start date and with the field's default day as its due
  // date.
  recordTemplate: (field) => ({
    from_date: { date: null, include_time: false },
    to_date: { date: getDefaultDay(field.params?.default_value), include_time: false },
    status_updated_on: null,
    status_is_completed: false,
  }),
};
