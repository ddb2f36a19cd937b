/** A date as the server keeps it; without a time the day stands at midnight UTC. */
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
