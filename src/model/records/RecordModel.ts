export interface RecordModel {
  id: string;
  application_id: string;
  application_slug?: string;
  title?: string;
  first_created?: { by: string; on: string };
  last_updated?: { by: string; on: string };
  deleted_date?: { date: string | null; include_time?: boolean } | null;
  comments_count?: number;
  followed_by?: string[];
  autonumber?: number;
  /** Order keys by report id, or under "default". */
  ranking?: Record<string, string>;
  /** Every other key is the slug of a field, holding the field's value. */
  [slug: string]: unknown;
}

/** What a change delivers: the changed keys alone. */
export type PartialRecordModel = Partial<RecordModel> & { id: string };

export function isRecordDeleted(record: RecordModel): boolean {
  return Boolean(record.deleted_date?.date);
}
