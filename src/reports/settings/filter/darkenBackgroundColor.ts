import { parseColor, type Rgba, withAlpha } from '@/ui/theme/colors';
import { hslOf, rgbOf } from '@/ui/theme/hsl';

const OPACITY_STEP = 0.018;
const LEVEL_DIVIDER = 100;
const DARK_BACKGROUND_ALPHA_STEP = 0.6;

const toCss = ({ red, green, blue }: Rgba) => `rgb(${red}, ${green}, ${blue})`;

/** The colour of the cards in a group: a step darker than those around it, for each level of nesting. */
export function darkenBackgroundColor(color: string, level: number, isLightTheme: boolean): string {
  const { hue, saturation, lightness } = hslOf(parseColor(color));
  const darker = Math.max(0, lightness - OPACITY_STEP - level / LEVEL_DIVIDER);
  return withAlpha(toCss(rgbOf(hue, saturation, darker)), isLightTheme ? 1 : DARK_BACKGROUND_ALPHA_STEP);
}
