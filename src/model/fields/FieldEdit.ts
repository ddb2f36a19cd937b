import type { FieldTypeRecord } from './FieldTypeRecord';
import type { FieldFormParams } from './newField';

/** What a member did under one type in the sheet of a field. */
export interface FieldEdit {
  /** The field as it was when the sheet opened. */
  opened: FieldTypeRecord;
  /** The field in the sheet, which may have another type. */
  edited: FieldTypeRecord;
  /** The form's values: the label, and the settings whose control was shown. */
  values: FieldFormParams & { label: string };
  /** What the sheet showed for settings that the field did not have. */
  standards?: Readonly<Record<string, unknown>>;
}
