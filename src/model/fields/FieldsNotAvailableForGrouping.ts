import { FieldType } from './FieldType';

export const FieldsNotAvailableForGrouping: readonly FieldType[] = [
  FieldType.textareafield,
  FieldType.kavrodocfield,
  FieldType.filefield,
  FieldType.dependencyfield,
];
