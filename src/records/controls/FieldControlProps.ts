import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';

/** What every control takes. It reads and writes its value in the form around it. */
export interface FieldControlProps {
  field: FieldModel;
  /** True unless given. A control that is not editable takes no press and draws nothing that invites one. */
  editable?: boolean;
  /** Empty while a record is being created. */
  recordId?: string;
  isSubItem?: boolean;
  params?: FieldParamsModel;
  /** By which error reports name presses on the control. */
  'sentry-label'?: string;
}
