import * as v from 'valibot';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';
import { Mode } from '@/model/solutions/Mode';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairs, Id, ifValid, MaybeText, Name, orElse, Text, validItems } from './repairs';

const Choice = v.looseObject({ label: Text, value_color: MaybeText });

function isSoundChoice(item: unknown): boolean {
  if (typeof item !== 'object' || item === null) return false;
  const { label, value_color: color } = item as Record<string, unknown>;
  return typeof label === 'string' && (color == null || typeof color === 'string');
}

/** The settings of a field. */
export const Params = v.looseObject({
  display_format: ifValid(Name),
  gradient_color: ifValid(Name),
  choices: ifValid(validItems(Choice, isSoundChoice)),
  nested: ifValid(
    validItems(
      v.looseObject({
        slug: v.string(),
        label: Text,
        field_type: ifValid(Name),
        params: ifValid(v.lazy((): v.GenericSchema => Params)),
      }),
    ),
  ),
  structure: ifValid(validItems(v.lazy((): v.GenericSchema => Field))),
  target_field_structure: ifValid(v.lazy((): v.GenericSchema => Field)),
});

const Field = v.looseObject({
  slug: Id,
  label: Text,
  field_type: orElse(Name, FieldType.unknownfield),
  params: orElse(Params, {}),
});

const sections = orElse(validItems(v.looseObject({ slug: v.string() })), []);
const slugs = orElse(validItems(v.string()), []);
const { structure_layout: noLayout, settings: noSettings } = defaultApplication;

const Layout = v.looseObject({
  mode: orElse(v.enum(Mode), noLayout.mode),
  fifty_fifty: orElse(
    v.looseObject({ rows: orElse(validItems(v.array(v.nullable(v.string()))), []), sections }),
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

export const applicationRepairs = createRepairs<ApplicationModel>(
  v.looseObject({
    id: Id,
    name: Text,
    structure: orElse(validItems(Field), []),
    structure_layout: orElse(Layout, noLayout),
    settings: orElse(v.looseObject({}), noSettings),
  }),
  DataValidationScope.Application,
);
