/*
 * Lists the password requirements, each with a check mark, and shows the overall strength as a
 * text and a bar. StrengthComponent tests the password against the given list and passes just the
 * number of met requirements to StrengthSlider. There the number becomes a percentage, which
 * decides the text, the colour and the width. The password is judged anew at each render; only the
 * animated width is kept.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { asLabel } from '@/i18n/writing';
import { CheckMarkIcon } from '../icons/icons';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { getColor, getPercent, getStatus } from './passwordStrength';
import type { StrengthType } from './strengthTypeList';

interface Props {
  /** The password to judge. */
  value: string;
  strengthList: readonly StrengthType[];
}

/** The password's strength, and the requirements that it does not meet yet. */
export function StrengthComponent({ value, strengthList }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { texts } = useTheme().currentTheme.colors;
  // With the three entries of strengthTypeList, 'Abcdefgh' meets two, which gives 67 percent and
  // the normal status.
  const metCount = strengthList.filter(({ isMet }) => isMet(value)).length;

  return (
    <View style={styles.block}>
      <SmallFont style={styles.title}>{asLabel(t('user-password.strength.title'))}</SmallFont>
      {strengthList.map(({ name, label, isMet }) => {
        // A met requirement stays in the list; it only turns from grey to green.
        const color = isMet(value) ? texts.mediumGreen : texts.mediumGray;
        return (
          <View key={name} style={styles.row}>
            <CheckMarkIcon width={16} height={12} fill={color} />
            <SmallFont style={[styles.rule, { color }]}>{t(label)}</SmallFont>
          </View>
        );
      })}
      <StrengthSlider value={metCount} maxValue={strengthList.length} />
    </View>
  );
}

function StrengthSlider({ value, maxValue }: { value: number; maxValue: number }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The list must not be empty, as 0 / 0 would give NaN for the width.
  const percent = getPercent(value, maxValue);
  // Undefined below 30 percent; the text then ends after the colon.
  const status = getStatus(percent);
  // The initialiser runs once, so the same animated value lasts through all renders. It starts at
  // the current percentage, and the bar does not grow from zero when it first appears.
  const [filled] = useState(() => new Animated.Value(percent));
  // Moves the bar from its present width to the new one, while the text and the colour change at
  // once. The native driver cannot animate a width, so it is off.
  useEffect(() => {
    Animated.timing(filled, { toValue: percent, duration: 250, useNativeDriver: false }).start();
  }, [filled, percent]);

  // The bar's width is relative to the track: 67 becomes '67%'.
  const width = filled.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <>
      <SmallFont style={styles.title}>
        {`${t('user-password.strength.label')}: ${status ? t(status) : ''}`}
      </SmallFont>
      <View style={styles.track}>
        <Animated.View style={[styles.bar, { width, backgroundColor: getColor(percent) }]} />
      </View>
    </>
  );
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  block: { gap: 8, marginTop: 20 },
  title: { color: colors.texts.inputText },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rule: { fontWeight: '400' },
  track: {
    height: 4,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: withAlpha(colors.progress.backgroundDark, isLightTheme ? 1 : 0.2),
  },
  bar: { height: 4, borderRadius: 2 },
}));
