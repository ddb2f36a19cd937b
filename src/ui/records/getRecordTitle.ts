/** The title of a record, or what stands in for an empty one. */
export function getRecordTitle(title: string | null | undefined, fallback: string): string {
  return title || fallback;
}
