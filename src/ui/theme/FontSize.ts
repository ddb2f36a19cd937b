export const FontSize = { XXS: 10, XS: 12, S: 14, M: 16, XM: 18, L: 20, XL: 32, XXL: 34 } as const;
export type FontSize = (typeof FontSize)[keyof typeof FontSize];

/** Texts grow with the system's font scale up to here, and so do the heights around them (`useFontScale`). */
export const LARGEST_FONT_SCALE = 2;
/** The `maxFontSizeMultiplier` of texts in bars, pills and chips, which have no room to grow. */
export const COMPACT_FONT_SCALE = 1.3;
/** Up to here the titles of screens grow: beyond, little of a title would be left between the buttons. */
export const TITLE_FONT_SCALE = 1.5;
