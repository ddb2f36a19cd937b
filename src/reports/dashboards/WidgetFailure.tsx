import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { useTheme } from '@/ui/theme/useTheme';

type Props = { onRetry: () => void; isBackgroundDark?: boolean };

/** Shown in place of a widget whose content could not be loaded, with a retry button. */
export function WidgetFailure({ onRetry, isBackgroundDark = false }: Props) {
  const { main, texts } = useTheme().currentTheme.colors;
  return <LoadFailure onRetry={onRetry} textColor={isBackgroundDark ? main.light : texts.darkBlue} />;
}
