/**
 * Two groups by signature, as display texts with a matching type.
 */
export const SignatureGroup = {
  Signed: 'Signed',
  Unsigned: 'Unsigned',
} as const;

export type SignatureGroup = (typeof SignatureGroup)[keyof typeof SignatureGroup];
