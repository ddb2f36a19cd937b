import type { ComponentType } from 'react';
import type { FieldType } from '@/model/fields/FieldType';
import { FilterWidgetSelectField, FilterWidgetStatusField, FilterWidgetYesNoField } from './choiceFields';
import type { FilterFieldProps } from './FilterFieldProps';
import { FilterWidgetLinkedRecordField } from './FilterWidgetLinkedRecordField';
import { FilterWidgetUserField } from './FilterWidgetUserField';

/** The tile of each field type that filter widgets support. */
export const FieldMap: Partial<Record<FieldType, ComponentType<FilterFieldProps>>> = {
  statusfield: FilterWidgetStatusField,
  singleselectfield: FilterWidgetSelectField,
  multipleselectfield: FilterWidgetSelectField,
  userfield: FilterWidgetUserField,
  yesnofield: FilterWidgetYesNoField,
  linkedrecordfield: FilterWidgetLinkedRecordField,
};
