import { TagService } from '@/api/TagService';
import { FieldType } from '@/model/fields/FieldType';
import type { TagModel } from '@/model/records/TagModel';
import { getStores } from '@/stores/getStores';
import { filterMap } from '@/utils/lists';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesList } from '../listComparisons';
import { oncePerList } from '../oncePerList';
import { flatList, plainText } from '../readValue';

interface KnownTag {
  label: string;
  position: number;
}

const tagsById = oncePerList(
  (tags: readonly TagModel[]): ReadonlyMap<unknown, KnownTag> =>
    new Map(tags.map(({ id, label }, position) => [id, { label, position }])),
);

function getTags(value: unknown): KnownTag[] {
  const tags = tagsById(getStores().tagsStore.tags);
  return filterMap(flatList(value), (id) => tags.get(id));
}

/** The labels in the order of the value. */
function getLabels(value: unknown, separator = ', '): string {
  return filterMap(getTags(value), ({ label }) => label).join(separator);
}

/** The labels in the order of the workspace's tag list. */
function getSortedLabels(value: unknown): string[] {
  const tags = getTags(value).sort((a, b) => a.position - b.position);
  return filterMap(tags, ({ label }) => label);
}

export const TagFieldConfig: FieldConfig = {
  name: FieldType.tagsfield,
  label: 'field-types.collaboration-related.tag',
  icon: 'hashtag',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['choices'],
  getIconColor: iconColor('tagsfield'),
  getValue: (_field, _fallback, value) => getLabels(value),
  getStringValue: (_field, _fallback, value) => getLabels(value),
  sortValue: (_field, value) => getSortedLabels(value).join(', '),
  groupValue: (value) => plainText(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesList(comparison, flatList(value), wanted),
  findValue: (_field, _fallback, value) => getLabels(value, ' '),
  recordTitle: (_field, value) => getSortedLabels(value).join(', '),
  recordTemplate: defaultValue,
  collapsedTitle: (_field, value) => getSortedLabels(value)[0],
  spotlightValue: (_field, conditionValue) => getLabels(conditionValue, ' '),
  onFieldAdded: async (_fieldStore, _solutionStore, solutionId) => {
    const tags = await TagService.getTagsBySolutionId(solutionId);
    const { tagsStore } = getStores();
    const ids = new Set(tags.map(({ id }) => id));
    // Keep the workspace's shared tags and those of other fields.
    tagsStore.setTags([...tags, ...tagsStore.tags.filter(({ id }) => !ids.has(id))]);
  },
};
