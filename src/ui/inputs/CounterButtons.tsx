/*
 * Steps a number that its owner keeps as text: the text is parsed on each render, and a press
 * hands the next number back as text through the handler. Nothing is stored here, so the owner
 * must pass the new value in for the next press to count from it.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { keepFocus } from '../buttons/keepFocus';
import { Touchable } from '../buttons/Touchable';
import { MinusCircleIcon, PlusCircleIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', marginLeft: 12 },
  plus: { marginLeft: 24 },
  disabled: { opacity: 0.5 },
}));

type Props = { value: string; handleChange: (text: string) => void };

/** Plus and minus buttons; the value never goes below 0. */
export function CounterButtons({ value, handleChange }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const count = Number(value);
  // True for 0, for empty text (Number gives 0) and for text that is no number (NaN), so minus is
  // disabled for all three. Plus treats NaN as 0, so its first press gives "1", while "3" becomes
  // "4".
  const isLowest = !count;
  return (
    <View style={styles.row} {...keepFocus}>
      <Touchable
        testID="counter-button-dec"
        accessibilityLabel={t('accessibility.decrease')}
        disabled={isLowest}
        hitSlop={11}
        onPress={() => handleChange(String(count - 1))}
        style={isLowest && styles.disabled}
      >
        <MinusCircleIcon fill={colors.icon.regentGray} />
      </Touchable>
      <Touchable
        testID="counter-button-inc"
        accessibilityLabel={t('accessibility.increase')}
        hitSlop={11}
        onPress={() => handleChange(String((count || 0) + 1))}
        style={styles.plus}
      >
        <PlusCircleIcon fill={colors.icon.regentGray} />
      </Touchable>
    </View>
  );
}
