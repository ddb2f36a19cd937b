/*
 * Names and compares tags, of which a value holds only the ids. Labels and positions come from the
 * workspace's tag list in the stores, while grouping and filtering work on the bare ids and need
 * no stores. getLabels keeps the order of the value; getSortedLabels follows the tag list and
 * serves sorting and titles. Adding a field loads the solution's tags into the shared store.
 */
import { TagService } from '@/api/TagService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { TagModel } from '@/model/records/TagModel';
import { getStores } from '@/stores/getStores';
import { filterMap } from '@/utils/lists';
import { getChoiceLabel } from '../choices';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesList } from '../listComparisons';
import { mergeList } from '../mergeValues';
import { oncePerList } from '../oncePerList';
import { flatList, plainText } from '../readValue';

interface KnownTag {
  label: string;
  position: number;
}

/**
 * The position is the index in the tag list, so the order of that list decides how labels are
 * sorted. If an id occurs twice, the later tag counts.
 */
const tagsById = oncePerList(
  (tags: readonly TagModel[]): ReadonlyMap<unknown, KnownTag> =>
    new Map(tags.map(({ id, label }, position) => [id, { label, position }])),
);

function getTags(value: unknown, stores: FieldStores | undefined): KnownTag[] {
  const tags = tagsById(stores?.tagsStore?.tags ?? []);
  // An id that the list does not have is left out, so the result can be shorter than the value.
  return filterMap(flatList(value), (id) => tags.get(id));
}

/** The labels in the order of the value. */
function getLabels(value: unknown, stores: FieldStores | undefined, separator = ', '): string {
  return filterMap(getTags(value, stores), ({ label }) => label).join(separator);
}

/** The labels in the order of the workspace's tag list. */
function getSortedLabels(value: unknown, stores: FieldStores | undefined): string[] {
  // Sorts the list that getTags has built, not the record's value. With the tag list A, B, C and
  // the value C, A this gives A, C, while getLabels gives "C, A".
  const tags = getTags(value, stores).sort((a, b) => a.position - b.position);
  return filterMap(tags, ({ label }) => label);
}

/** The labels by which records are sorted. Tags of a column of sub-items are named only in its settings. */
function getSortText(field: FieldModel, value: unknown, stores: FieldStores | undefined): string {
  // The field's choices are asked only if none of the ids is in the tag list. As soon as one is
  // known, the unknown ones are left out.
  const labels = getSortedLabels(value, stores);
  return (
    labels.length > 0 ? labels : filterMap(flatList(value), (id) => getChoiceLabel(field, id) || undefined)
  ).join(', ');
}

export const TagFieldConfig: FieldConfig = {
  name: FieldType.tagsfield,
  label: 'field-types.collaboration-related.tag',
  icon: 'hashtag',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['choices'],
  getIconColor: iconColor('tagsfield'),
  getValue: (_field, _fallback, value, stores) => getLabels(value, stores),
  getStringValue: (_field, _fallback, value, stores) => getLabels(value, stores),
  sortValue: getSortText,
  // A record with several tags is grouped only under the first tag of its value, whatever the
  // order of the tag list.
  groupValue: (value) => plainText(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesList(comparison, flatList(value), wanted),
  findValue: (_field, _fallback, value, stores) => getLabels(value, stores, ' '),
  // The tag "Urgent" becomes "#Urgent # Urgent", so the text has the label both with the sign
  // attached and on its own.
  shownValue: (_field, value, stores) =>
    getTags(value, stores)
      .map(({ label }) => `#${label} # ${label}`)
      .join(' '),
  recordTitle: (_field, value, stores) => getSortedLabels(value, stores).join(', '),
  mergeValue: mergeList(),
  recordTemplate: defaultValue,
  // Gives undefined if no tag is known.
  collapsedTitle: (_field, value, stores) => getSortedLabels(value, stores)[0],
  spotlightValue: (_field, conditionValue, stores) => getLabels(conditionValue, stores, ' '),
  onFieldAdded: async (_fieldStore, _solutionStore, solutionId) => {
    const tags = await TagService.getTagsBySolutionId(solutionId);
    // The store's tags are read after the request has finished, so tags that were added to it in
    // the meantime are kept.
    const { tagsStore } = getStores();
    // A fetched tag replaces the one in the store with the same id. Without this set it would be
    // listed twice.
    const ids = new Set(tags.map(({ id }) => id));
    // Keep the workspace's shared tags and those of other fields.
    tagsStore.setTags([...tags, ...tagsStore.tags.filter(({ id }) => !ids.has(id))]);
  },
};
