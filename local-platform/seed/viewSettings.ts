/** Helpers for the settings of seeded reports. */

export function sortedBy(...rules: [field: string, direction?: 'asc' | 'desc'][]) {
  // A rule without a direction sorts upwards: `['title']` becomes `{ field: 'title', direction:
  // 'asc' }`, while `['budget', 'desc']` keeps its own direction.
  const sort = rules.map(([field, direction = 'asc']) => ({ field, direction }));
  return { sortWindow: { sort, customSortApplied: false, customSortEnabled: false, customSortIds: [] } };
}

export function groupedBy(...fields: string[]) {
  // The fields keep the order of the arguments, and each one is grouped in ascending order.
  const group = fields.map((field) => ({ field, direction: 'asc' }));
  return { groupbyWindow: { group, collapsed: {}, maxGroupsCount: 0 } };
}

export function filteredBy(
  operator: 'and' | 'or',
  ...conditions: [field: string, comparison: string, value?: unknown][]
) {
  // A condition without a value gets null, not undefined, so the key is still there after a
  // conversion to JSON.
  const list = conditions.map(([field, comparison, value = null]) => ({ field, comparison, value }));
  return { filterWindow: { opened: false, new_filters: { operator, conditions: list } } };
}

export function highlighted(
  color: string,
  field: string,
  comparison: string,
  value: unknown,
  type = 'record',
) {
  // One call makes one spotlight with a single condition, so spreading two results together would
  // keep only the second.
  const filter = { operator: 'and', groups: null, fields: [{ field, comparison, value }] };
  return { spotlightWindow: { spotlights: [{ type, color, filter }] } };
}

/** The colours are those of the events; their texts are white. */
export function calendarOf(...fields: [slug: string, color: string][]) {
  return {
    calendarFieldsWindow: {
      fields: fields.map(([slug, background]) => ({ slug, color: { background, font: '#ffffff' } })),
      viewDates: { start: null, end: null },
      showRecordsList: false,
      viewType: 'dayGridMonth',
      viewDate: null,
    },
  };
}
