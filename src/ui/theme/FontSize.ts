export const FontSize = { XXS: 10, XS: 12, S: 14, M: 16, XM: 18, L: 20, XL: 32, XXL: 34 } as const;
export type FontSize = (typeof FontSize)[keyof typeof FontSize];
