/*
 * Renders one row of the world clock: the city's name, its time difference from the member, its
 * time and a day or night icon. The moment and the hour format come from the parent. The moment is
 * converted into the city's zone, and that one result feeds the time, the icon and the difference
 * text.
 */
import { View } from 'react-native';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { isKnownTimeZone } from '@/fields/dates/getZoneOffset';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallBoldFont, Typography } from '@/ui/theme/typography';
import { DayIcon, NightIcon } from './dayPictures';
import {
  getTimezoneDifferenceText,
  isDayTime,
  replaceBrokenTimezones,
  TWELVE_HOURS_FORMAT,
  TWENTY_FOUR_HOURS_FORMAT,
} from './worldClock';

interface Props {
  timezone_name: string;
  timezone_id: string;
  /**
   * Handed in by the list instead of read here, so that all rows show the same moment.
   */
  nowTimestamp: number;
  is12hFormat: boolean;
}

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  city: { flex: 1 },
  text: { color: colors.texts.darkBlue },
}));

/** A city's clock, and how it differs from the member's. */
export function WorldClockCity({ timezone_name: name, timezone_id: id, nowTimestamp, is12hFormat }: Props) {
  const { t, i18n } = useTranslation();
  const styles = useStyles();
  // Replaced before the check and the conversion, so that both work with the same zone:
  // "America/Nuuk" is handled as "Atlantic/Cape_Verde".
  const timeZone = replaceBrokenTimezones(id);
  // For an unknown zone the row keeps the name but shows a dash as the time, without a difference
  // text or an icon.
  const isKnown = isKnownTimeZone(timeZone);
  const now = new Date(nowTimestamp);
  // Wall-clock time of the city. The difference text compares it with the result of the same
  // function called without a zone, which stands for the member's own clock, so both sides are
  // built alike.
  const cityTime = utcStringIntoZonedDate(now, timeZone);
  const format = is12hFormat ? TWELVE_HOURS_FORMAT : TWENTY_FOUR_HOURS_FORMAT;
  // Picked for an unknown zone too, but then not rendered.
  const Icon = isDayTime(cityTime) ? DayIcon : NightIcon;
  return (
    <View testID="world-clock-city" style={styles.row}>
      <View style={styles.city}>
        <SmallBoldFont numberOfLines={1} style={styles.text}>
          {name}
        </SmallBoldFont>
        {isKnown ? (
          // Two lines on small phones: the last word tells the direction.
          <ExtraSmallFont numberOfLines={2} style={styles.text}>
            {getTimezoneDifferenceText(cityTime, utcStringIntoZonedDate(now), t)}
          </ExtraSmallFont>
        ) : null}
      </View>
      <Typography
        maxFontSizeMultiplier={COMPACT_FONT_SCALE}
        numberOfLines={1}
        fontSize={26}
        lineHeight={32}
        fontWeight={300}
        textAlign="right"
      >
        {isKnown ? formatWallClock(cityTime, format, i18n.language) : '–'}
      </Typography>
      {isKnown ? <Icon /> : null}
    </View>
  );
}
