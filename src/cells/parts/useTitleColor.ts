import { textShouldBeDarker } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';

/** A readable text colour for a label on that background, or on the page when there is none. */
export function useTitleColor({ color }: { color?: string | null }) {
  const { texts, main } = useTheme().currentTheme.colors;
  if (!color) return { titleColor: texts.inputText };
  return { titleColor: textShouldBeDarker(color) ? texts.darkBlue : main.light };
}
