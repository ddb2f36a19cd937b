export const DateDisplayFormat = { compact: 'compact', standard: 'standard', long: 'long' } as const;
export type DateDisplayFormat = (typeof DateDisplayFormat)[keyof typeof DateDisplayFormat];

/** What the `display_format` of a date field can be; "pill" is drawn, and written as "standard". */
export const DateDisplayFormatWithPill = { ...DateDisplayFormat, pill: 'pill' } as const;
export type DateDisplayFormatWithPill =
  (typeof DateDisplayFormatWithPill)[keyof typeof DateDisplayFormatWithPill];

export const AllDateDisplayFormat = { ...DateDisplayFormatWithPill, full: 'full' } as const;
export type AllDateDisplayFormat = (typeof AllDateDisplayFormat)[keyof typeof AllDateDisplayFormat];
