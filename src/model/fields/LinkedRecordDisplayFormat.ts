/** How a linked-record field shows its records: "standard" as pills, the others as cards. */
export const LinkedRecordDisplayFormat = {
  compact: 'compact',
  simplified: 'simplified',
  standard: 'standard',
  expanded: 'expanded',
  table: 'table',
} as const;

export type LinkedRecordDisplayFormat =
  (typeof LinkedRecordDisplayFormat)[keyof typeof LinkedRecordDisplayFormat];
