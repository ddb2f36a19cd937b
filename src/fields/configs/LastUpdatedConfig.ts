/*
 * Takes its behaviour from createdUpdatedConfig; the name and label follow the spread so that they
 * override it.
 */
import { FieldType } from '@/model/fields/FieldType';
import { createdUpdatedConfig } from '../dates/createdUpdatedConfig';
import type { FieldConfig } from '../FieldConfig';

export const LastUpdatedConfig: FieldConfig = {
  ...createdUpdatedConfig,
  name: FieldType.lastupdatedfield,
  label: 'field-types.last-updated.field-config.label',
};
