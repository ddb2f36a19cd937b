import { FieldType } from '@/model/fields/FieldType';

/** Types whose values may go into a record title that is made from a template. */
export const availableAutoGenerateFields: readonly FieldType[] = [
  FieldType.autonumberfield,
  FieldType.textfield,
  FieldType.textareafield,
  FieldType.datefield,
  FieldType.duedatefield,
  FieldType.daterangefield,
  FieldType.firstcreatedfield,
  FieldType.lastupdatedfield,
  FieldType.statusfield,
  FieldType.singleselectfield,
  FieldType.multipleselectfield,
  FieldType.userfield,
  FieldType.linkedrecordfield,
  FieldType.fullnamefield,
  FieldType.numberfield,
  FieldType.numbersliderfield,
  FieldType.currencyfield,
  FieldType.ratingfield,
  FieldType.formulafield,
  FieldType.recordidfield,
  FieldType.rollupfield,
  FieldType.lookupfield,
];

/** Types offered there as two parts, the date (".on") and the member (".by"). */
export const separateUpdateFields: readonly FieldType[] = [
  FieldType.firstcreatedfield,
  FieldType.lastupdatedfield,
];
