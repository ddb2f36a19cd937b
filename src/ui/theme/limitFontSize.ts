import { PixelRatio } from 'react-native';

/**
 * The font size for texts that a library renders: they always grow with the system's font scale, and take no
 * `maxFontSizeMultiplier`.
 */
export function limitFontSize(size: number, largestScale: number): number {
  return size * Math.min(1, largestScale / PixelRatio.getFontScale());
}
