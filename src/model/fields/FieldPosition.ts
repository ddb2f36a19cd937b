export const FieldPosition = {
  Above: 'above',
  Below: 'below',
} as const;

export type FieldPosition = (typeof FieldPosition)[keyof typeof FieldPosition];
