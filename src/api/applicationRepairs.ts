/*
 * Turns stored or pushed applications and their fields into models that the rest of the app can
 * rely on. The schemas build on each other: settings go into fields, and fields, sections and
 * layouts into the application. Damage is contained at the lowest level possible: `ifValid` gives
 * up a single setting, `validItems` a single entry, and `orElse` puts in a default. Loose objects
 * let entries through that no schema here names.
 */
import * as v from 'valibot';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';
import { Mode } from '@/model/solutions/Mode';
import { DataValidationScope } from '@/platform/DataValidationScope';
import {
  createRepairs,
  Id,
  ifValid,
  Label,
  MaybeText,
  Name,
  orElse,
  Text,
  TextOrNumber,
  validItems,
} from './repairs';
import { Condition, FilterGroup, JoiningOperator, rules } from './reportRepairs';
import { Permissions } from './solutionRepairs';

/** Other clients may store a number such as 2 as a text. Long decimals stay texts, because a number would round them. */
const NumberOrText = v.union([
  v.number(),
  v.pipe(
    v.string(),
    v.transform((text) => (/\d/.test(text) && String(Number(text)) === text ? Number(text) : text)),
  ),
]);

/**
 * The value keeps its type, be it text, number or boolean, whereas a label such as 2027 is read as
 * '2027'.
 */
const Choice = v.looseObject({
  value: v.union([v.string(), v.number(), v.boolean()]),
  label: Label,
  value_color: MaybeText,
  value_icon: MaybeText,
});

/**
 * Narrower than `Choice`, so false does not mean that the item is lost: { value: 'a', label: 2027
 * } fails here because of its label, yet is read with the label '2027'. The loose comparison with
 * null also lets a missing color or icon pass.
 */
function isSoundChoice(item: unknown): boolean {
  if (typeof item !== 'object' || item === null) return false;
  const { value, label, value_color: color, value_icon: icon } = item as Record<string, unknown>;
  const isMaybeText = (text: unknown) => text == null || typeof text === 'string';
  return typeof value === 'string' && typeof label === 'string' && isMaybeText(color) && isMaybeText(icon);
}

const MemberFilter = v.looseObject({
  operator: JoiningOperator,
  fields: ifValid(validItems(Condition)),
});

/** Settings that share a type. Null stays: it means that a setting was cleared. */
const each = <S extends v.GenericSchema>(schema: S, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, ifValid(v.nullable(schema))]));

/** The settings of a field. */
export const Params = v.looseObject({
  ...each(v.string(), ['color', 'currency', 'default_country', 'duration_format']),
  ...each(TextOrNumber, ['placeholder', 'prefix', 'suffix']),
  ...each(NumberOrText, [
    'leading_zeros',
    'max_length',
    'max_value',
    'min_value',
    'precision',
    'scale',
    'starting_number',
    'value_increment',
  ]),
  separator: ifValid(v.boolean()),
  // Bars, sliders and amounts have a number.
  display_format: ifValid(v.union([Name, v.number()])),
  gradient_color: ifValid(v.nullable(Name)),
  help_doc: ifValid(
    v.nullable(v.looseObject({ data: ifValid(v.looseObject({})), html: Text, preview: MaybeText })),
  ),
  choices: ifValid(validItems(Choice, isSoundChoice)),
  display_fields: ifValid(validItems(v.string())),
  visible_fields: ifValid(validItems(v.string())),
  sort_data: ifValid(rules),
  field_filter: ifValid(v.nullable(MemberFilter)),
  field_views: ifValid(
    validItems(v.looseObject({ visible_fields: ifValid(validItems(v.string())), sort_data: ifValid(rules) })),
  ),
  nested: ifValid(
    validItems(
      v.looseObject({
        slug: v.string(),
        label: Label,
        field_type: ifValid(Name),
        params: ifValid(v.lazy((): v.GenericSchema => Params)),
      }),
    ),
  ),
  structure: ifValid(validItems(v.lazy((): v.GenericSchema => Field))),
  target_field_structure: ifValid(v.lazy((): v.GenericSchema => Field)),
  rollup_field: ifValid(v.nullable(v.lazy((): v.GenericSchema => Field))),
});

/**
 * `Params` refers to this schema before it is initialized, and fields can contain fields, hence
 * `v.lazy` there. An unusable type becomes `unknownfield` and unusable settings become {}, so
 * neither costs the whole field.
 */
const Field = v.looseObject({
  slug: Id,
  label: Label,
  field_type: orElse(Name, FieldType.unknownfield),
  params: orElse(Params, {}),
});

/**
 * The slug has no fallback: a section without one is left out of its list. Conditions that are
 * null stay null; unusable ones become undefined.
 */
const Section = v.looseObject({
  slug: v.string(),
  visibility_conditions: ifValid(v.nullable(FilterGroup)),
});
const sections = orElse(validItems(Section), []);
/**
 * Flat lists of slugs, in which a null is dropped. Rows of `fifty_fifty` use `Cell` instead,
 * because there the position in the row counts.
 */
const slugs = orElse(validItems(v.string()), []);
const { structure_layout: noLayout, settings: noSettings } = defaultApplication;

/** The slug of a field, or empty. */
const Cell = v.pipe(
  v.nullable(v.string()),
  v.transform((slug) => slug ?? ''),
);

/**
 * Each mode's part is repaired separately, so a damaged `single_column` falls back to its default
 * without touching `fifty_fifty`. Within `fifty_fifty`, a row is kept or dropped as a whole: ['a',
 * null] becomes ['a', ''], but ['a', 5] goes.
 */
const Layout = v.looseObject({
  mode: orElse(v.enum(Mode), noLayout.mode),
  fifty_fifty: orElse(
    v.looseObject({ rows: orElse(validItems(v.array(Cell)), []), sections }),
    noLayout.fifty_fifty,
  ),
  seventy_thirty: orElse(
    v.looseObject({ seventy: slugs, seventy_sections: sections, thirty: slugs, thirty_sections: sections }),
    noLayout.seventy_thirty,
  ),
  single_column: orElse(v.looseObject({ rows: slugs, sections }), noLayout.single_column),
  hidden_fields: ifValid(validItems(v.string())),
});

export const fieldRepairs = createRepairs<FieldModel>(Field, DataValidationScope.Application);

/**
 * Unlike the structure, layout and settings, permissions get no default here: unusable ones are
 * left undefined.
 */
export const applicationRepairs = createRepairs<ApplicationModel>(
  v.looseObject({
    id: Id,
    name: Label,
    structure: orElse(validItems(Field), []),
    structure_layout: orElse(Layout, noLayout),
    settings: orElse(v.looseObject({}), noSettings),
    permissions: ifValid(Permissions),
  }),
  DataValidationScope.Application,
);
