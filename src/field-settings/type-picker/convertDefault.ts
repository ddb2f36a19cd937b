import { convertChoices } from '@/fields/choices';
import { FieldType } from '@/model/fields/FieldType';

const { statusfield, singleselectfield, multipleselectfield } = FieldType;

/** Types whose default values mean the same. */
const families: readonly (readonly FieldType[])[] = [
  [FieldType.textfield, FieldType.textareafield],
  [
    FieldType.numberfield,
    FieldType.currencyfield,
    FieldType.percentfield,
    FieldType.percentcompletefield,
    FieldType.numbersliderfield,
    FieldType.ratingfield,
    FieldType.durationfield,
  ],
  [statusfield, singleselectfield, multipleselectfield],
];

/** The default value of a field that gets another type; undefined when that type cannot have it. */
export function convertDefault(from: FieldType, to: FieldType, value: unknown): unknown {
  const family = families.find((types) => types.includes(from));
  if (!family?.includes(to)) return undefined;
  return family.includes(statusfield) ? convertChoices(to, value) : value;
}
