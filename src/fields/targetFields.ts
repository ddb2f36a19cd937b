import { FieldType } from '@/model/fields/FieldType';

/** The types whose value comes from another field. */
export const targetFieldTypes: readonly FieldType[] = [
  FieldType.lookupfield,
  FieldType.formulafield,
  FieldType.rollupfield,
];

/** The types that a lookup cannot show. */
export const notSupportedFields: readonly FieldType[] = [
  FieldType.kavrodocfield,
  FieldType.signaturefield,
  FieldType.commentscountfield,
  FieldType.checklistfield,
];

/** The types that a rollup can sum up. */
export const availableRollupFields: readonly FieldType[] = [
  FieldType.numberfield,
  FieldType.percentfield,
  FieldType.currencyfield,
  FieldType.durationfield,
  FieldType.ratingfield,
  FieldType.autonumberfield,
  FieldType.numbersliderfield,
  FieldType.percentcompletefield,
];
