import { Config } from '@/fields/Config';
import type { FieldConfig } from '@/fields/FieldConfig';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { typesWith } from '@/model/fields/fieldTypes';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';

/** The types that members can choose, under the translation keys of their sections. */
const fieldCatalogue: Readonly<Record<string, readonly FieldType[]>> = {
  'field-types.basic.title': [
    FieldType.textfield,
    FieldType.textareafield,
    FieldType.kavrodocfield,
    FieldType.singleselectfield,
    FieldType.multipleselectfield,
    FieldType.datefield,
    FieldType.daterangefield,
    FieldType.timefield,
    FieldType.numberfield,
    FieldType.numbersliderfield,
    FieldType.percentfield,
    FieldType.currencyfield,
    FieldType.emailfield,
    FieldType.phonefield,
    FieldType.addressfield,
    FieldType.fullnamefield,
    FieldType.linkfield,
    FieldType.yesnofield,
    FieldType.filefield,
    FieldType.linkedrecordfield,
  ],
  'field-types.collaboration-related.title': [
    FieldType.ratingfield,
    FieldType.votefield,
    FieldType.tagsfield,
    FieldType.socialnetworkfield,
  ],
  'field-types.project-essentials.title': [
    FieldType.userfield,
    FieldType.duedatefield,
    FieldType.durationfield,
    FieldType.percentcompletefield,
    FieldType.statusfield,
    FieldType.checklistfield,
    FieldType.timetrackingfield,
  ],
  'field-types.advanced.title': [
    FieldType.countfield,
    FieldType.rollupfield,
    FieldType.lookupfield,
    FieldType.autonumberfield,
    FieldType.recordidfield,
    FieldType.signaturefield,
    FieldType.colorpickerfield,
    FieldType.ipaddressfield,
    FieldType.subitemsfield,
  ],
};

export interface OfferedType {
  config: FieldConfig;
  /** The table lacks a field that this type needs, or has one of its kind already. */
  isDisabled: boolean;
}

export interface TypeSection {
  /** A translation key. */
  title: string;
  types: OfferedType[];
}

interface Place {
  /** The table that the field belongs to. */
  application: ApplicationModel;
  /** The fields beside it: those of the table, or of a sub-items field. */
  structure: FieldModel[];
  isInSubItems?: boolean;
  excluded?: readonly FieldType[];
  /** For a stored field: the types that the platform can convert it to. */
  migrations?: readonly FieldType[];
}

const excludedFromTables: readonly FieldType[] = [FieldType.autonumberfield];

/** The types to choose from, by section. */
export function getOfferedTypes({
  application,
  structure,
  isInSubItems = false,
  excluded = isInSubItems ? typesWith('notInSubItems') : excludedFromTables,
  migrations,
}: Place): TypeSection[] {
  const hasAutoNumber = structure.some(
    ({ field_type, params }) => field_type === FieldType.autonumberfield && !params.hidden,
  );
  const isOffered = (type: FieldType) => (migrations ? migrations.includes(type) : !excluded.includes(type));
  const offer = (type: FieldType): OfferedType => {
    const config = Config(type);
    const isDisabled =
      type === FieldType.autonumberfield
        ? hasAutoNumber
        : (config.isDisabled?.({ ...application, structure }) ?? false);
    return { config, isDisabled };
  };
  return Object.entries(fieldCatalogue)
    .map(([title, types]) => ({ title, types: types.filter(isOffered).map(offer) }))
    .filter(({ types }) => types.length > 0);
}
