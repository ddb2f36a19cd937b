import { layOver } from '@/utils/layOver';
import { isEqual, mergeLists } from '@/utils/lists';
import {
  checkIsGroupedCondition,
  type FilterConditionModel,
  type FilterGroupModel,
  type FilterItemModel,
} from './filterTree';
import type { SortRuleModel } from './SortRuleModel';
import type { SpotlightRuleModel } from './SpotlightRuleModel';

/** Applies what this member changed in sort rules or group levels since they were opened to the stored ones. */
export function mergeRules(
  opened: readonly SortRuleModel[],
  mine: readonly SortRuleModel[],
  stored: readonly SortRuleModel[],
): SortRuleModel[] {
  return mergeLists(opened, mine, stored, ({ field }) => field);
}

// Stored conditions and rules have no ids. To merge two members' changes, each gets a key and its number among the
// entries with the same key. The pairs are arrays, because `mergeLists` would merge objects key by key.

type Keyed<Entry> = readonly [key: string, entry: Entry];

function addKeys<Entry>(entries: readonly Entry[], getKey: (entry: Entry) => string): Keyed<Entry>[] {
  const counts = new Map<string, number>();
  return entries.map((entry) => {
    const key = getKey(entry);
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return [`${key}#${count}`, entry];
  });
}

const keyOfCondition = (item: FilterItemModel) => (checkIsGroupedCondition(item) ? ' group' : item.field);
const firstOf = <Entry>([key]: Keyed<Entry>) => key;

/**
 * Gives the conditions the keys that they had when the filter was opened. Among several on one field, those that are still
 * the same come first, and changed ones take the keys that are left.
 */
function keepKeys(
  opened: readonly Keyed<FilterItemModel>[],
  items: readonly FilterItemModel[],
): Keyed<FilterItemModel>[] {
  const left = [...opened];
  const takeKey = (isWanted: (item: FilterItemModel) => boolean) => {
    const index = left.findIndex(([, item]) => isWanted(item));
    return index === -1 ? undefined : left.splice(index, 1)[0]![0];
  };
  const same = items.map((item) => takeKey((other) => isEqual(item, other)));
  const known = items.map(
    (item, index) => same[index] ?? takeKey((other) => keyOfCondition(item) === keyOfCondition(other)),
  );
  const added = addKeys(
    items.filter((_, index) => !known[index]),
    (item) => `new ${keyOfCondition(item)}`,
  );
  return items.map((item, index) => [known[index] ?? added.shift()![0], item]);
}

/** Applies what this member changed in a filter since it was opened to the filter as it is stored now. */
export function mergeFilter(
  opened: FilterGroupModel,
  mine: FilterGroupModel,
  stored: FilterGroupModel,
): FilterGroupModel {
  if (isEqual(opened, stored)) return mine;
  const before = addKeys(opened.conditions ?? [], keyOfCondition);
  const changed = keepKeys(before, mine.conditions ?? []);
  const current = keepKeys(before, stored.conditions ?? []);

  const findGroup = (entries: Keyed<FilterItemModel>[], key: string) => {
    const item = entries.find((entry) => entry[0] === key)?.[1];
    return item && checkIsGroupedCondition(item) ? item : undefined;
  };
  const conditions = mergeLists(before, changed, current, firstOf).map(([key, item]) => {
    const groups = [before, changed, current].map((entries) => findGroup(entries, key));
    const [openedGroup, myGroup, storedGroup] = groups;
    return openedGroup && myGroup && storedGroup ? mergeFilter(openedGroup, myGroup, storedGroup) : item;
  });
  return {
    ...mine,
    operator: mine.operator === opened.operator ? stored.operator : mine.operator,
    conditions,
  };
}

/** Whether no rule has been added, removed or moved. */
function isSameOrder(opened: readonly SpotlightRuleModel[], rules: readonly SpotlightRuleModel[]): boolean {
  const isInPlace = (rule: SpotlightRuleModel, place: number) =>
    isEqual(rule, rules[place]) || !rules.some((other) => isEqual(rule, other));
  return rules.length === opened.length && opened.every(isInPlace);
}

function mergeSpotlight(
  opened: SpotlightRuleModel,
  mine: SpotlightRuleModel,
  stored: SpotlightRuleModel,
): SpotlightRuleModel {
  const [before, changed, current] = [opened, mine, stored].map(({ filter }) => ({
    operator: filter.operator,
    conditions: filter.fields,
  })) as [FilterGroupModel, FilterGroupModel, FilterGroupModel];
  const { operator, conditions } = mergeFilter(before, changed, current);
  const filter = { ...stored.filter, operator, fields: conditions as FilterConditionModel[] };
  return { ...layOver(stored, opened, mine), filter };
}

/** Applies what this member changed in the highlighting rules since they were opened to the stored rules. */
export function mergeSpotlights(
  opened: readonly SpotlightRuleModel[],
  mine: readonly SpotlightRuleModel[],
  stored: readonly SpotlightRuleModel[],
): SpotlightRuleModel[] {
  if (isEqual(opened, stored)) return [...mine];
  if (isSameOrder(opened, mine) && isSameOrder(opened, stored)) {
    return stored
      .map((rule, place) => mergeSpotlight(opened[place]!, mine[place]!, rule))
      .filter(({ filter }) => filter.fields.length > 0);
  }
  const known = [...opened, ...stored, ...mine];
  const [before, changed, current] = [opened, mine, stored].map((rules) =>
    addKeys(rules, (rule) => String(known.findIndex((other) => isEqual(other, rule)))),
  ) as [Keyed<SpotlightRuleModel>[], Keyed<SpotlightRuleModel>[], Keyed<SpotlightRuleModel>[]];
  return mergeLists(before, changed, current, firstOf).map(([, rule]) => rule);
}
