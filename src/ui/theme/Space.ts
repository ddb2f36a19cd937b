export const Space = {
  XXXS: 2,
  XXS: 4,
  XS: 8,
  S: 12,
  M: 16,
  L: 20,
  XL: 24,
  XXL: 32,
  XXXL: 40,
  XXL2: 64,
} as const;
export type Space = (typeof Space)[keyof typeof Space];

/** Holds lists and menus together on wide screens. */
export const centredContent = { width: '100%', maxWidth: 1100, alignSelf: 'center' } as const;
