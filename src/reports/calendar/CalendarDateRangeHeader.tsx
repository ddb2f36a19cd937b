import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { DirectionalArrowIcon, DropdownIcon } from '@/ui/icons/icons';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { capitalizeFirstLetter } from '@/utils/text';
import { type CalendarMode, getModeLabel } from './calendarModes';

interface Props {
  mode: CalendarMode;
  /** The text of the visible days. */
  title: string;
  onToday: () => void;
  onTurnPage: (pages: 1 | -1) => void;
  onModePress: () => void;
  onDateRangePress: () => void;
}

const touchReach = { top: 8, bottom: 8, left: 8, right: 8 };

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  bar: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 32,
    paddingHorizontal: 16,
    backgroundColor: colors.container.gray,
    boxShadow: '0 3px 8px rgba(0, 0, 0, 0.12)',
  },
  side: { flex: 1 },
  right: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  middle: { flexDirection: 'row', alignItems: 'center' },
  arrow: { padding: 8 },
  text: {
    fontWeight: '500',
    color: isLightTheme ? colors.texts.mediumGray : '#878B92',
  },
}));

/** The bar above every mode: leads to today, to other days and to other modes. */
export function CalendarDateRangeHeader(props: Props) {
  const { mode, title, onToday, onTurnPage, onModePress, onDateRangePress } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const renderText = (text: string) => (
    <ExtraSmallFont numberOfLines={1} maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.text}>
      {text}
    </ExtraSmallFont>
  );
  const renderArrow = (direction: 'left' | 'right') => (
    <Touchable
      testID={`calendar-${direction}`}
      accessibilityLabel={t(direction === 'left' ? 'accessibility.previous' : 'accessibility.next')}
      hitSlop={touchReach}
      onPress={() => onTurnPage(direction === 'left' ? -1 : 1)}
      style={styles.arrow}
    >
      <DirectionalArrowIcon direction={direction} size={6} fill={colors.texts.mediumGray} />
    </Touchable>
  );
  return (
    <View style={styles.bar}>
      <Touchable testID="calendar-today" hitSlop={touchReach} onPress={onToday} style={styles.side}>
        {renderText(t('calendar.library.today'))}
      </Touchable>
      <View style={styles.middle}>
        {renderArrow('left')}
        <Touchable testID="calendar-range" hitSlop={touchReach} onPress={onDateRangePress}>
          {renderText(capitalizeFirstLetter(title))}
        </Touchable>
        {renderArrow('right')}
      </View>
      <Touchable
        testID="calendar-mode"
        hitSlop={touchReach}
        onPress={onModePress}
        style={[styles.side, styles.right]}
      >
        {renderText(t(getModeLabel(mode)))}
        <DropdownIcon size={8} fill={colors.texts.mediumGray} />
      </Touchable>
    </View>
  );
}
