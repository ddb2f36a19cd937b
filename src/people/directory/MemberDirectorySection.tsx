/*
 * Draws the header row of one section in the directory: an arrow if the section can be toggled,
 * the title, and for time zones a clock with the local time. It holds no state; the list tells it
 * whether the section is open and handles the press.
 */
import { Pressable, View } from 'react-native';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { isKnownTimeZone } from '@/fields/dates/getZoneOffset';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { ArrowDownSmallIcon, ArrowRightIcon, icon, line } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const ClockIcon = icon('ClockIcon', line('M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM12 7v5l3.5 2', 1.8), 16);

/**
 * The arrow column has a fixed width because the two arrows differ in theirs (10 and 6); the title
 * would otherwise shift on each toggle. The title may shrink, so a long one is cut to leave room
 * for the time.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 8 },
  arrow: { width: 12, alignItems: 'center' },
  title: { flexShrink: 1, fontWeight: '500', color: colors.texts.inputText },
  time: { fontWeight: '400', color: colors.texts.mediumGray },
}));

type Props = {
  /** The title; empty for members without a value. */
  section: string;
  /**
   * Has an effect only together with shouldShowSectionToggle.
   */
  isSectionOpened: boolean;
  /**
   * Not called for plain headers, whose Pressable is disabled.
   */
  onPress: () => void;
  /** The title is a time zone, beside which the time there is shown. */
  shouldShowTime: boolean;
  /**
   * Also decides whether screen readers meet a button with an expanded state or a plain header.
   */
  shouldShowSectionToggle: boolean;
};

/**
 * The time needs a title that is a known zone, so the section of members without one shows none.
 */
export function MemberDirectorySection({
  section,
  isSectionOpened,
  onPress,
  shouldShowTime,
  shouldShowSectionToggle,
}: Props) {
  const styles = useStyles();
  const { t, i18n } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const arrowColor = isLightTheme ? colors.texts.darkBlue : colors.main.primary;
  return (
    <Pressable
      testID="member-section"
      accessibilityRole={shouldShowSectionToggle ? 'button' : 'header'}
      aria-expanded={shouldShowSectionToggle ? isSectionOpened : undefined}
      disabled={!shouldShowSectionToggle}
      onPress={onPress}
      style={styles.row}
    >
      {shouldShowSectionToggle ? (
        <View style={styles.arrow}>
          {isSectionOpened ? (
            <ArrowDownSmallIcon width={10} fill={arrowColor} />
          ) : (
            <ArrowRightIcon width={6} fill={arrowColor} />
          )}
        </View>
      ) : null}
      <MediumFont numberOfLines={1} style={styles.title}>
        {section || t('common.empty')}
      </MediumFont>
      {shouldShowTime && isKnownTimeZone(section) ? (
        <>
          <ClockIcon fill={colors.texts.mediumGray} />
          <SmallFont style={styles.time}>
            {formatWallClock(utcStringIntoZonedDate(undefined, section), 'hh:mm a', i18n.language)}
          </SmallFont>
        </>
      ) : null}
    </Pressable>
  );
}
