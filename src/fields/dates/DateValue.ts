/** A date as the server stores it; without a time it is midnight UTC of that day. */
export interface DateValue {
  date: string | null;
  include_time: boolean;
}

export interface DateRangeValue {
  from_date: DateValue;
  to_date: DateValue;
}

/** Who created or last changed a record, and when. */
export interface CreatedUpdatedValue {
  by: string;
  on: string;
}
