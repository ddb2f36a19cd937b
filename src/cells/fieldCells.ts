import type { ComponentType } from 'react';
import type { FieldType } from '@/model/FieldType';
import { DateField } from './DateField';
import type { FieldCellProps } from './FieldCellProps';
import { MultipleSelectField } from './MultipleSelectField';
import { NumberField } from './NumberField';
import { RecordTitleField } from './RecordTitleField';
import { StatusField } from './StatusField';
import { TextField } from './TextField';
import { AutoNumberCell, SingleSelectCell } from './uiFields';
import { UserField } from './UserField';

export const fields: Partial<Record<FieldType, ComponentType<FieldCellProps>>> = {
  recordtitlefield: RecordTitleField,
  textfield: TextField,
  datefield: DateField,
  multipleselectfield: MultipleSelectField,
  singleselectfield: SingleSelectCell,
  statusfield: StatusField,
  userfield: UserField,
  numberfield: NumberField,
  autonumberfield: AutoNumberCell,
};
