/*
 * Works out from a report's settings which fields its records must carry. The fields that arrange
 * records are a part of all used fields, which add the visible, filtered and sorted ones. Windows
 * that are not set contribute nothing.
 */
import { extractParentSlug } from '@/model/fields/fieldAddress';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import type { ReportState } from '@/model/reports/ReportModel';

/**
 * Skips null, undefined and empty addresses and keeps the first of equal slugs, so a field that is
 * both visible and sorted by is listed once.
 */
const listSlugs = (addresses: readonly (string | null | undefined)[]) => [
  ...new Set(addresses.flatMap((address) => (address ? extractParentSlug(address) : []))),
];

/** The fields by which a report groups, colours and places its records, whether or not it displays them. */
export function getArrangingFields(state: ReportState): string[] {
  const { calendarFieldsWindow, coverWindow, groupbyWindow, locationByWindow, spotlightWindow } = state;
  const rules = [
    ...(groupbyWindow?.group ?? []),
    ...(spotlightWindow?.spotlights ?? []).flatMap(({ filter }) => filter.fields),
  ];
  return listSlugs([
    ...rules.map(({ field }) => field),
    ...(calendarFieldsWindow?.fields ?? []).map(({ slug }) => slug),
    coverWindow,
    locationByWindow?.selectedFieldSlug,
    state.stackByWindow?.columnFieldSlug,
    state.stackByWindow?.swimlaneFieldSlug,
  ]);
}

/** All fields whose values a report needs. */
export function getUsedFields(state: ReportState): string[] {
  // Conditions inside nested filter groups count as well, since filtering needs their values even
  // when no column shows them.
  const rules = [
    ...getUnwrappedGroupConditions(state.filterWindow?.new_filters?.conditions ?? []),
    ...(state.sortWindow?.sort ?? []),
  ];
  return listSlugs([
    ...(state.fieldsWindow?.visibleFields ?? []),
    ...rules.map(({ field }) => field),
    ...getArrangingFields(state),
  ]);
}
