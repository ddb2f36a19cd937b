import { getTextColorOn } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';

/** A readable text colour for that background; without one, for the page. */
export function useTitleColor({ color }: { color?: string | null }) {
  const { texts } = useTheme().currentTheme.colors;
  if (!color) return { titleColor: texts.inputText };
  return { titleColor: getTextColorOn(color) };
}
