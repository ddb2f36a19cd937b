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
  /** Whether this status counts as completed work. Other choices have none. */
  is_complete?: boolean | null;
}
