/*
 * Takes its behaviour from createdUpdatedConfig; the name and label follow the spread so that they
 * override it.
 */
import { FieldType } from '@/model/fields/FieldType';
import { createdUpdatedConfig } from '../dates/createdUpdatedConfig';
import type { FieldConfig } from '../FieldConfig';

export const FirstCreatedConfig: FieldConfig = {
  ...createdUpdatedConfig,
  name: FieldType.firstcreatedfield,
  label: 'field-types.first-created.field-config.label',
};
