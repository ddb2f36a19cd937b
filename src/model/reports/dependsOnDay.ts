import { DateModes } from '../fields/DateModes';
import { Comparisons } from './Comparisons';
import { type FilterGroupModel, getUnwrappedGroupConditions } from './filterTree';

const fixedModes: readonly unknown[] = [
  DateModes.exact_date,
  DateModes.exact_date_time,
  DateModes.date_range,
];
const dueComparisons: readonly string[] = [Comparisons.is_overdue, Comparisons.is_not_overdue];

/** Whether other records match the filter tomorrow, although nobody changes them. */
export function dependsOnDay(filter: Pick<FilterGroupModel, 'conditions'> | undefined): boolean {
  return getUnwrappedGroupConditions(filter?.conditions ?? []).some(({ comparison, value }) => {
    const mode = typeof value === 'object' && value && 'date_mode' in value ? value.date_mode : undefined;
    return dueComparisons.includes(comparison) || (mode !== undefined && !fixedModes.includes(mode));
  });
}

/** Whether other records match the filter in some minutes: due dates can have a time. */
export function dependsOnTime(filter: Pick<FilterGroupModel, 'conditions'> | undefined): boolean {
  return getUnwrappedGroupConditions(filter?.conditions ?? []).some(({ comparison }) =>
    dueComparisons.includes(comparison),
  );
}
