import { textShouldBeDarker } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';

/** A readable text colour for that background; without one, for the page. */
export function useTitleColor({ color }: { color?: string | null }) {
  const { texts, main } = useTheme().currentTheme.colors;
  if (!color) return { titleColor: texts.inputText };
  return { titleColor: textShouldBeDarker(color) ? texts.darkBlue : main.light };
}
