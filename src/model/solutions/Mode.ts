/**
 * Each value is also the key of that mode's branch in `StructureLayout`.
 */
export const Mode = {
  singleColumn: 'single_column',
  fiftyFifty: 'fifty_fifty',
  seventyThirty: 'seventy_thirty',
} as const;

export type Mode = (typeof Mode)[keyof typeof Mode];
