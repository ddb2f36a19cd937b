/*
 * Draws a text button that adds or removes a time and, when there is a time, a second button that
 * shows it. The row keeps no state: hasTime decides the wording and the layout, and the caller
 * must pass a new value after a press for anything to change.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '../buttons/Touchable';
import { FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    minHeight: 44,
    marginVertical: 8,
    marginHorizontal: 16,
  },
  centred: { justifyContent: 'center' },
  toggle: { minHeight: 44, justifyContent: 'center' },
  time: {
    minHeight: 40,
    minWidth: 88,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.dividers.headerDivider,
  },
  timeText: { color: colors.texts.inputText },
}));

export interface TimeRowProps {
  hasTime: boolean;
  /**
   * Already formatted text; it is not shown while hasTime is false, so callers may pass a fallback
   * time.
   */
  displayTime: string;
  color: string;
  /** Without it, the time can be neither added nor removed. */
  onToggle?: () => void;
  onTimePress: () => void;
  /**
   * Has an effect only while there is no time; with one, the two buttons stay at opposite edges.
   */
  isCentredWithoutTime?: boolean;
}

/** Shows a date's time, and adds or removes it. */
export function TimeRow({
  hasTime,
  displayTime,
  color,
  onToggle,
  onTimePress,
  isCentredWithoutTime,
}: TimeRowProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Names what a press will do, not the present state: a row with a time offers to remove it.
  const action = hasTime ? 'field-types.date.edit.remove-time' : 'field-types.date.edit.add-time';
  // Without onToggle the first button stays in place but reads as a plain label. The time button's
  // accessibility label includes the displayed time, because the label replaces the inner text for
  // screen readers.
  return (
    <View style={[styles.row, isCentredWithoutTime && !hasTime && styles.centred]}>
      <Touchable testID="time-button" onPress={onToggle} style={styles.toggle}>
        <Typography fontSize={FontSize.M} color={color}>
          {t(onToggle ? action : 'field-types.time.label')}
        </Typography>
      </Touchable>
      {hasTime ? (
        <Touchable
          testID="date-range-select-time-button"
          accessibilityLabel={`${t('field-types.date.edit.choose-time')}, ${displayTime}`}
          onPress={onTimePress}
          style={styles.time}
        >
          <Typography fontSize={FontSize.M} style={styles.timeText}>
            {displayTime}
          </Typography>
        </Touchable>
      ) : null}
    </View>
  );
}
