/**
 * Whether a highlight is for a record or a field.
 */
export const SpotlightType = {
  record: 'record',
  field: 'field',
} as const;

export type SpotlightType = (typeof SpotlightType)[keyof typeof SpotlightType];
