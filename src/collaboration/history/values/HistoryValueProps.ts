import type { RecordedField } from '@/model/records/ActivityHistoryItemModel';

/** The props of every component that shows a changed value. */
export interface HistoryValueProps {
  /** Null when the field was empty. Old entries hold the forms of their time, so read both with `readValue`. */
  prevValue: unknown;
  currentValue: unknown;
  fieldLabel: string;
  /** The field as it was at that time: the settings of today's field may not suit the values. */
  fieldParams: RecordedField;
}
