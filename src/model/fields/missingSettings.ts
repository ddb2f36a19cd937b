import { Colors } from '../colors/Colors';
import type { FieldModel, FieldParamsModel } from './FieldModel';
import type { FieldType } from './FieldType';
import { LinkedRecordDisplayFormat } from './LinkedRecordDisplayFormat';
import { TimeTrackingFormat } from './TimeTrackingFormat';
import { UserFieldDisplayFormat } from './UserFieldDisplayFormat';
import { UserFieldEntriesAllowed } from './UserFieldEntriesAllowed';
import { YesNoDisplayFormat } from './YesNoDisplayFormat';

const { single, multiple } = UserFieldEntriesAllowed;

const select = { display_format: 'text_only', control_type: 'dropdown' };
/** Null: as many decimals as the number has. */
const number = { precision: null };
const date = { display_format: 'standard' };
const audit = { display_format: 'date and avatar', date_format: 'days_ago' };

/**
 * What it means when a stored field lacks a setting, which other clients and older versions leave out. New fields start
 * with the standards of the field sheet instead. A missing switch is off unless it is listed here.
 */
const missingSettings = {
  emailfield: { entries_allowed: single },
  linkfield: { entries_allowed: single },
  phonefield: { entries_allowed: single, display_format: 'number_with_flag' },
  ipaddressfield: { entries_allowed: single },
  userfield: { entries_allowed: single, display_format: UserFieldDisplayFormat.avatarName },
  linkedrecordfield: {
    entries_allowed: single,
    display_format: LinkedRecordDisplayFormat.expanded,
    visible_fields: [],
  },
  colorpickerfield: { entries_allowed: multiple, display_format: 'hex' },
  tagsfield: { tag_type: 'public' },
  singleselectfield: select,
  multipleselectfield: select,
  fullnamefield: { display_fields: ['first_name', 'last_name'] },

  numberfield: { ...number, include_labels: true },
  percentfield: number,
  currencyfield: { currency: 'USD', precision: 0 },
  autonumberfield: { leading_zeros: 0, prefix: '' },
  countfield: { color: Colors.bGreen, linked_field: '' },
  lookupfield: { linked_field: '' },
  rollupfield: { linked_field: '' },

  // Without a colour, ratings have that of the solution, and some others that of the theme.
  ratingfield: { color: '', scale: 1 },
  yesnofield: { color: Colors.bGreen, display_format: YesNoDisplayFormat.checkmark },
  votefield: { color: Colors.custom1 },
  checklistfield: { color: Colors.bGreen, new_entries_allowed: true },
  timetrackingfield: { color: '', display_format: TimeTrackingFormat.text },
  percentcompletefield: { color: '', gradient_color: '' },
  numbersliderfield: { color: Colors.bGreen, min_value: 0, max_value: 100, value_increment: 1 },

  datefield: date,
  daterangefield: date,
  duedatefield: { ...date, linked_field: '' },
  firstcreatedfield: audit,
  lastupdatedfield: audit,
  durationfield: { display_format: 'standard', duration_format: 'hh:mm:ss' },
} satisfies { [Type in FieldType]?: FieldParamsModel };

type Table = typeof missingSettings;

/** What the settings mean while a stored field does not have them; the sheet's own standards hold for all others. */
export function getMissingSettings(type: FieldType): FieldParamsModel {
  const settings: Partial<Record<FieldType, FieldParamsModel>> = missingSettings;
  return settings[type] ?? {};
}

const isMissing = (value: unknown) => value === undefined || value === null || value === '';

/**
 * The settings without those that count as missing: other clients may have stored null or an empty string for them. Both
 * stay where they say something themselves, such as a precision of null.
 */
export function withoutMissing(type: FieldType, params: FieldParamsModel): FieldParamsModel {
  const meanings = getMissingSettings(type);
  const hasMeaning = (name: string) => (meanings[name] ?? null) !== null;
  const kept = Object.entries(params).filter(
    ([name, value]) => value !== undefined && !(isMissing(value) && hasMeaning(name)),
  );
  return Object.fromEntries(kept);
}

/** A setting of a stored field, or what it means that the field does not have it. */
export function getSetting<Type extends keyof Table, Name extends keyof Table[Type] & string>(
  type: Type,
  params: FieldParamsModel | undefined,
  name: Name,
): NonNullable<FieldParamsModel[Name]> | Table[Type][Name] {
  const stored = params?.[name];
  return isMissing(stored) ? missingSettings[type][name] : (stored as NonNullable<FieldParamsModel[Name]>);
}

/** Whether a record can have several entries in the field. */
export function allowsSeveral({
  field_type: type,
  params,
}: Pick<FieldModel, 'field_type' | 'params'>): boolean {
  return (params.entries_allowed ?? getMissingSettings(type).entries_allowed) !== single;
}
