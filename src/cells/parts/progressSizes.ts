import { Colors } from '@/model/colors/Colors';
import { Gradient, type GradientNames } from '@/model/colors/Gradient';

/** The sizes of bars and slider tracks. Fields store the 1-based index, so keep the order. */
export const ProgressVariant = { small: 'small', medium: 'medium', large: 'large' } as const;
export type ProgressVariant = (typeof ProgressVariant)[keyof typeof ProgressVariant];

/** The width of a bar or slider in its row. */
export const DisplayFormat = { fullwidth: 'fullwidth', default: 'default' } as const;
export type DisplayFormat = (typeof DisplayFormat)[keyof typeof DisplayFormat];

/** A single colour, or the colours of a gradient from left to right. */
export type BarColor = string | readonly string[];

export function getProgressVariantByIndex(index: unknown): ProgressVariant | undefined {
  return Object.values(ProgressVariant)[Number(index) - 1];
}

export function getProgressIndicatorColor(color?: string | null, gradientName?: string | null): BarColor {
  return color || Gradient[gradientName as GradientNames] || Colors.bGreen;
}
