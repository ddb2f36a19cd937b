import { type ComponentProps } from 'react';
import { View } from 'react-native';
import { toggleMinus } from '@/fields/numberText';
import { useTranslation } from '@/i18n/useTranslation';
import { keepFocus } from '@/ui/buttons/keepFocus';
import { pressedState } from '@/ui/buttons/pressedState';
import { Touchable } from '@/ui/buttons/Touchable';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

type Props = Omit<ComponentProps<typeof HighlightedInput>, 'leftChildren' | 'rightChildren'> & {
  value: string;
  onChangeText: (text: string) => void;
  decimalParams?: { allowNegative?: boolean };
  prefix?: string;
  suffix?: string;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  input: { flex: 1 },
  minus: {
    width: 50,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.border.alto,
  },
  minusBar: { width: 16, height: 3, borderRadius: 2, backgroundColor: colors.texts.labelGray },
  affix: { marginHorizontal: 4, fontWeight: '400', color: colors.texts.labelGray },
}));

/** A numeric input. It takes any text: its caller reads the number, once the member is done. */
export function Input({
  value,
  onChangeText,
  decimalParams: { allowNegative = false } = {},
  prefix,
  suffix,
  ...props
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      {allowNegative ? (
        <View {...keepFocus}>
          <Touchable
            testID="minus-button"
            accessibilityLabel={t('accessibility.minus')}
            {...pressedState(/[-−]/.test(value))}
            onPress={() => onChangeText(toggleMinus(value))}
            style={styles.minus}
          >
            <View style={styles.minusBar} />
          </Touchable>
        </View>
      ) : null}
      <View style={styles.input}>
        <HighlightedInput
          {...props}
          value={value}
          onChangeText={onChangeText}
          inputMode="decimal"
          leftChildren={prefix ? <MediumFont style={styles.affix}>{prefix}</MediumFont> : null}
          rightChildren={suffix ? <MediumFont style={styles.affix}>{suffix}</MediumFont> : null}
        />
      </View>
    </View>
  );
}
