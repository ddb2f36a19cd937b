import { Config } from '@/fields/Config';
import { mergeChoices } from '@/fields/mergeChoices';
import { textMember } from '@/fields/readValue';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { isArray, isEqual, mergeLists } from '@/utils/lists';
import type { FieldFormValues } from './generateField';

type Settings = Readonly<Record<string, unknown>>;
type ChoiceVersions = [opened: ChoiceModel[], mine: ChoiceModel[], stored: ChoiceModel[]];

/** The versions of a field: when its sheet opened, in the sheet, and as others have stored it since. */
interface Versions {
  opened: Settings;
  mine: Settings;
  stored: Settings;
}

/** Editors of default values write an empty text or list for none. */
const isNone = (name: string, value: unknown) => name === 'default_value' && isEmptyValue(value);

const isUnchanged = ({ opened, mine }: Versions, name: string) => {
  const [before, after] = [opened[name], mine[name]].map((value) => (isNone(name, value) ? null : value));
  return isEqual(before ?? null, after ?? null);
};

const toList = (value: unknown) => (isArray(value) ? value : []);

/** Columns have a slug, choices a value, sort rules a field; other lists contain texts. */
const keyOf = (entry: unknown) =>
  typeof entry === 'string'
    ? entry
    : ['slug', 'value', 'field'].map((name) => textMember(entry, name)).find(Boolean);

/** Applies this member's change of one setting to the stored one; lists are merged entry by entry. */
function mergeSetting(name: string, type: FieldType, versions: Versions): unknown {
  const [opened, mine, stored] = [versions.opened[name], versions.mine[name], versions.stored[name]];
  if (isEqual(opened, stored) || typeof mine !== 'object') return mine;
  if (name === 'default_value') {
    const field = { slug: '', label: '', field_type: type, params: versions.mine as FieldParamsModel };
    return Config(type).mergeValue?.(field, opened, mine, stored) ?? mine;
  }
  if (!isArray(mine) || !isArray(stored)) return mine;
  const lists = [toList(opened), mine, stored] as const;
  if (name === 'choices') return mergeChoices(type, ...(lists as unknown as ChoiceVersions));
  if (name !== 'field_views') return mergeLists(...lists, keyOf);
  // A sub-items field has a single view.
  const [before = {}, now = {}, theirs = {}] = lists.map(([view]) => view as Settings | undefined);
  return [mergeSettings(type, { opened: before, mine: now, stored: theirs })];
}

/**
 * Settings that switch another one on or off. Whoever changes the other one also saves its switch: in the meantime, somebody
 * else may have cleared the filter, which switches it off, or chosen a colour, which hides the gradient.
 */
const switchedSettings: Readonly<Record<string, string>> = {
  include_filter: 'field_filter',
  color: 'gradient_color',
};

function mergeSettings(type: FieldType, versions: Versions): Settings {
  const isChanged = (name: string) => !isUnchanged(versions, name);
  const changed = Object.keys(versions.mine).filter((name) => {
    const switched = switchedSettings[name];
    return isChanged(name) || (switched !== undefined && isChanged(switched));
  });
  return {
    ...versions.stored,
    ...Object.fromEntries(changed.map((name) => [name, mergeSetting(name, type, versions)])),
  };
}

/**
 * The settings to save: the stored ones with what this member changed since the sheet opened. Undefined when that is
 * nothing.
 *
 * @param standards what the sheet showed for settings that the field did not have
 */
export function mergeFieldChanges(
  type: FieldType,
  versions: Record<keyof Versions, FieldFormValues>,
  standards: Settings = {},
): FieldFormValues | undefined {
  const { mine, opened } = versions;
  const shown = { ...versions, opened: { ...standards, ...opened } };
  if (Object.keys(mine).every((name) => isUnchanged(shown, name))) return undefined;
  return mergeSettings(type, shown) as FieldFormValues;
}
