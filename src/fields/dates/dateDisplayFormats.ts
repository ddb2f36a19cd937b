export const DateDisplayFormat = { compact: 'compact', standard: 'standard', long: 'long' } as const;
export type DateDisplayFormat = (typeof DateDisplayFormat)[keyof typeof DateDisplayFormat];

/** The values of a date field's `display_format`. "pill" has the same text as "standard", shown as a pill. */
export const DateDisplayFormatWithPill = { ...DateDisplayFormat, pill: 'pill' } as const;
export type DateDisplayFormatWithPill =
  (typeof DateDisplayFormatWithPill)[keyof typeof DateDisplayFormatWithPill];

export const AllDateDisplayFormat = { ...DateDisplayFormatWithPill, full: 'full' } as const;
export type AllDateDisplayFormat = (typeof AllDateDisplayFormat)[keyof typeof AllDateDisplayFormat];
