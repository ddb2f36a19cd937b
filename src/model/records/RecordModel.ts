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
  /** Sort keys by report id, or under "default". */
  ranking?: Record<string, string>;
  /** All other keys are field slugs with the field's value. */
  [slug: string]: unknown;
}

/** The changed keys only, as in a pushed change. */
export type PartialRecordModel = Partial<RecordModel> & { id: string };

export function isRecordDeleted({ deleted_date: deletion }: Partial<RecordModel>): boolean {
  return Boolean(deletion?.date);
}
