/** How a linked-record field shows its records: as pills in "standard", else as cards. */
export const LinkedRecordDisplayFormat = {
  compact: 'compact',
  simplified: 'simplified',
  standard: 'standard',
  expanded: 'expanded',
  table: 'table',
} as const;

export type LinkedRecordDisplayFormat =
  (typeof LinkedRecordDisplayFormat)[keyof typeof LinkedRecordDisplayFormat];
