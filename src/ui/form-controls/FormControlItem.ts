import type { FormFieldType } from './FormFieldType';

/** Options of individual controls; each control reads its own. */
export interface FormControlParams {
  required?: boolean;
  multiline?: boolean;
  isSmallLabel?: boolean;
  selectedList?: readonly { name: string }[];
  selectedModalTitle?: string;
  selectedLimit?: number;
  shortDate?: boolean;
  validation?: {
    isMinLengthValue?: number;
    isMaxLengthValue?: number;
    isUpperLowerValid?: boolean;
    isNumberOrSpecialValid?: boolean;
    /** The name of the item whose value must match. */
    isMatchFieldName?: string;
  };
}

/** One field of a form. */
export interface FormControlItem {
  /** The key of its value in the form. */
  name: string;
  type: FormFieldType;
  label?: string;
  placeholder?: string;
  defaultValue?: unknown;
  /** True to edit the value, false to display it. */
  isEditInformation: boolean;
  params?: FormControlParams;
}

export interface FormControlProps {
  item: FormControlItem;
}
