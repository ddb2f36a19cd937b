/*
 * Draws one pressable row with a title, its present value and an arrow; it holds no state, and the
 * caller decides what a press does.
 */
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';

type Props = { title: string; value: string; handlePress: () => void };

/**
 * `minHeight` lets the row grow when the value takes its second line, and `flex: 1` gives the
 * texts the width that the arrow leaves.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: '400', color: colors.texts.mediumGray },
  value: { color: colors.texts.inputText },
}));

/** A preference with its value; a press opens the list to choose from. */
export function LocaleInput({ title, value, handlePress }: Props) {
  const styles = useStyles();
  return (
    <Touchable accessibilityLabel={`${title}, ${value}`} onPress={handlePress} style={styles.row}>
      <View style={styles.texts}>
        <SmallFont numberOfLines={1} style={styles.title}>
          {title}
        </SmallFont>
        <MediumFont numberOfLines={2} style={styles.value}>
          {value}
        </MediumFont>
      </View>
      <ArrowRight />
    </Touchable>
  );
}
