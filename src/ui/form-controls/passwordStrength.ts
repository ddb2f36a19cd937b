/*
 * Turns the number of met requirements into a percentage, and the percentage into a translation
 * key and a colour.
 */
import { Colors } from '@/model/colors/Colors';

/**
 * Two of three give 67 after rounding. The total must not be 0.
 */
export function getPercent(met: number, total: number): number {
  return Math.round((100 * met) / total);
}

/** The translation key of the strength; undefined for the weakest. */
export function getStatus(percent: number): string | undefined {
  if (percent === 100) return 'user-password.strength.good';
  if (percent >= 60) return 'user-password.strength.normal';
  return percent >= 30 ? 'user-password.strength.weak' : undefined;
}

export function getColor(percent: number): string {
  // Below 60 there is one colour, although the status still differs at 30.
  if (percent === 100) return Colors.dGreen;
  return percent >= 60 ? Colors.dYellow : Colors.dRed;
}
