export interface ChoiceModel {
  label: string;
  value: string;
  value_color?: string;
  value_order?: number;
  value_help_text?: string | null;
  value_icon?: string | null;
  icon_type?: string | null;
  weight?: number | null;
  default_color?: string | null;
  /** Of a status: it counts as completed work. */
  is_complete?: boolean | null;
}
