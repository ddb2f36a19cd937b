import { Colors } from '@/model/colors/Colors';
import { Gradient, type GradientNames } from '@/model/colors/Gradient';

/** The sizes of bars and slider tracks. Fields keep the place in this order, counted from 1. */
export const ProgressVariant = { small: 'small', medium: 'medium', large: 'large' } as const;
export type ProgressVariant = (typeof ProgressVariant)[keyof typeof ProgressVariant];

/** How much of its row a bar or slider takes. */
export const DisplayFormat = { fullwidth: 'fullwidth', default: 'default' } as const;
export type DisplayFormat = (typeof DisplayFormat)[keyof typeof DisplayFormat];

/** One colour, or those of a gradient from left to right. */
export type BarColor = string | readonly string[];

export function getProgressVariantByIndex(index: unknown): ProgressVariant | undefined {
  return Object.values(ProgressVariant)[Number(index) - 1];
}

export const convertDisplayFormatToProgressVariant = getProgressVariantByIndex;

export function getProgressIndicatorColor(color?: string | null, gradientName?: string | null): BarColor {
  return color || Gradient[gradientName as GradientNames] || Colors.bGreen;
}
