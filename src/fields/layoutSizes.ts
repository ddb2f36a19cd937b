/** Default width of a grid column. */
export const gridRowWidth = 150;
/** Added to the height of every grid row. */
export const gridRowSpaceBetween = 8;

export const RowSizeEnum = {
  small: 'compact',
  medium: 'medium',
  large: 'large',
  extraLarge: 'extra-large',
  auto: 'auto',
} as const;
export type RowSizeEnum = (typeof RowSizeEnum)[keyof typeof RowSizeEnum];

export const rowSizeHeight: Record<RowSizeEnum, number> = {
  compact: 56,
  medium: 80,
  large: 96,
  'extra-large': 116,
  auto: 76,
};

/** Labels of the row sizes. */
export const rowSizeMetrics: Record<RowSizeEnum, string> = {
  compact: 'S',
  medium: 'M',
  large: 'L',
  'extra-large': 'XL',
  auto: 'A',
};

export const CardSizeEnum = { small: 's', medium: 'm', large: 'l' } as const;
export type CardSizeEnum = (typeof CardSizeEnum)[keyof typeof CardSizeEnum];

/** Width of a board card. */
export const kanbanRowWidth: Record<CardSizeEnum, number> = { s: 239, m: 319, l: 399 };

/** The number of columns in the card view on tablets. */
export const columnCountTablet: Record<'landscape' | 'portrait', Record<CardSizeEnum, number>> = {
  landscape: { s: 4, m: 2, l: 1 },
  portrait: { s: 3, m: 2, l: 1 },
};
