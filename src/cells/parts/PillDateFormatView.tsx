/*
 * Draws a formatted date range over two coloured parts whose widths show how much of the range has
 * passed. The dates are turned into an elapsed percentage, which sets the flex of both parts and
 * picks the colour that the text has to contrast with. The text itself comes ready in `value` and
 * is never derived from the dates here.
 */
import { type TextStyle, View } from 'react-native';
import type { DateValue } from '@/fields/dates/DateValue';
import { getTime, serverToLocalDate, startOfDayUtc, todayAtTimeZone } from '@/fields/dates/timeZone';
import { useToday } from '@/fields/dates/useToday';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

export type PillDateFormatViewProps = {
  /** The formatted range. */
  value: string;
  dateFrom?: DateValue | null;
  dateTo?: DateValue | null;
  mainColor?: string;
  secondColor?: string;
  height?: number;
  fontSize?: number;
  textDecoration?: TextStyle['textDecorationLine'];
};

const HOUR = 60 * 60 * 1000;

const useStyles = makeStyles(() => ({
  pill: { width: '100%', flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  part: { height: '100%' },
  text: {
    position: 'absolute',
    left: 8,
    right: 8,
    textAlign: 'center',
    fontWeight: '400',
  },
}));

/** The elapsed part of a range in percent: negative before it begins, above 100 after its end. */
function getElapsedPercent(dateFrom?: DateValue | null, dateTo?: DateValue | null): number {
  const now = todayAtTimeZone().getTime();
  const start = dateFrom?.date ? getTime(serverToLocalDate(dateFrom.date, dateFrom.include_time)) : now;
  let end = now;
  // An end without a time counts until 23 hours after the start of its day. A missing end stays at
  // now, so a range that began 10 hours ago gives 10 / 10, or 100 percent.
  if (dateTo?.date) {
    end = dateTo.include_time
      ? getTime(serverToLocalDate(dateTo.date, true))
      : startOfDayUtc(dateTo.date) + 23 * HOUR;
  }
  // Counted in whole hours; a range shorter than one hour would divide by zero, so it counts as 1.
  // From 10 hours ago until 30 hours ahead gives 10 / 40, or 25; beginning in 5 hours and lasting
  // 10 gives -50.
  const total = Math.trunc((end - start) / HOUR) || 1;
  return Math.round((Math.trunc((now - start) / HOUR) / total) * 100);
}

/** A date range as a progress bar of the elapsed time. */
export function PillDateFormatView({
  value,
  dateFrom,
  dateTo,
  mainColor,
  secondColor,
  height = 32,
  fontSize = 16,
  textDecoration,
}: PillDateFormatViewProps) {
  const styles = useStyles();
  const { placeholderColor } = useTheme().currentTheme.colors;
  useToday();
  // Computed anew on each render and not stored, so the bar only moves when something renders it
  // again.
  const percent = getElapsedPercent(dateFrom, dateTo);
  // The text is centred.
  const ground = (percent >= 50 ? mainColor : secondColor) || placeholderColor;
  // Negative flex values are cut to 0: -50 percent gives 0 and 150, all second colour, and 150
  // percent gives 150 and 0, all main colour.
  return (
    <View style={[styles.pill, { height, borderRadius: height / 2 }]}>
      <View
        style={[
          styles.part,
          // Show at least a thin line as soon as the range has begun.
          { flex: Math.max(percent === 0 ? 1 : percent, 0), backgroundColor: mainColor || placeholderColor },
        ]}
      />
      <View
        style={[
          styles.part,
          { flex: Math.max(100 - percent, 0), backgroundColor: secondColor || placeholderColor },
        ]}
      />
      <SmallFont
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        testID="pill-date-text-value"
        numberOfLines={1}
        style={[
          styles.text,
          { color: getTextColorOn(ground) },
          { fontSize, lineHeight: fontSize === 16 ? 20 : 16, textDecorationLine: textDecoration },
        ]}
      >
        {value}
      </SmallFont>
    </View>
  );
}
