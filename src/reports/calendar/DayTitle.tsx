import type { StyleProp, TextStyle } from 'react-native';
import { dateFormat } from '@/fields/dates/getDateFormat';
import type { WallClock } from '@/fields/dates/WallClock';
import { useTranslation } from '@/i18n/useTranslation';
import type { SmallFont } from '@/ui/theme/typography';

interface Props {
  day: WallClock;
  /** A date-fns pattern with the weekday as "eeee". */
  pattern: string;
  Font: typeof SmallFont;
  style?: StyleProp<TextStyle>;
}

/** The header of a day, with the weekday in bold wherever the language puts it. */
export function DayTitle({ day, pattern, Font, style }: Props) {
  useTranslation();
  const weekday = dateFormat(day, 'eeee');
  const [before, after] = dateFormat(day, pattern).split(weekday);
  return (
    <Font accessibilityRole="header" numberOfLines={1} style={style}>
      {before}
      <Font style={[style, { fontWeight: '700' }]}>{weekday}</Font>
      {after}
    </Font>
  );
}
