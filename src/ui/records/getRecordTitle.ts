/** The record's title, or the fallback for an empty one. */
export function getRecordTitle(title: string | null | undefined, fallback: string): string {
  return title || fallback;
}
