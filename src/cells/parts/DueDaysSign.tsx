import { Badge } from '@/ui/feedback/Badge';
import { useTheme } from '@/ui/theme/useTheme';
import { EmotionIcon } from './EmotionIcon';

/** With more days than this, an icon replaces the number. */
const overDueDaysMax = 60;

/** The number of days until a due date, or since it when negative. */
export function DueDaysSign({ days, size }: { days: number; size?: number }) {
  const { colors } = useTheme().currentTheme;
  const isOverdue = days < 0;
  const count = Math.abs(days);
  if (count > overDueDaysMax) return <EmotionIcon isOverdue={isOverdue} size={size} />;
  return <Badge value={count} backgroundColor={isOverdue ? colors.icon.error : colors.icon.warning} />;
}
