import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';

/** The props of all controls. A control reads and writes its value in the form around it. */
export interface FieldControlProps {
  field: FieldModel;
  /** True by default. A control that is not editable is not pressable, and hides its buttons. */
  editable?: boolean;
  /** Empty string while creating a record. */
  recordId?: string;
  isSubItem?: boolean;
  params?: FieldParamsModel;
  /** The control's name in error reports. */
  'sentry-label'?: string;
}
