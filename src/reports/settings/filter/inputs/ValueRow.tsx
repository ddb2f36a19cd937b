/*
 * Draws the pressable line that shows a condition's value next to an arrow. The caller passes the
 * value as children and opens its own sheet in `onPress`; the row itself keeps no state.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  testID?: string;
  placeholder: string;
  onPress: () => void;
  /** Lets the value use several lines. */
  wraps?: boolean;
  /** The value: a text or chips. Without it, the placeholder is shown. */
  children?: ReactNode;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, overflow: 'hidden' },
  wrapped: { flexWrap: 'wrap', paddingVertical: 6 },
  text: { flexShrink: 1, color: colors.texts.regular },
  placeholder: { flexShrink: 1, color: colors.texts.gray },
}));

/** The value of a condition; a press opens the sheet to choose another one. */
export const ValueRow = observer(function ValueRow({
  testID = 'value-button',
  placeholder,
  onPress,
  wraps = false,
  children,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // A text gets its font and one-line limit here, while elements bring their own look. Undefined,
  // null and an empty text count as no value and give way to the gray placeholder. An empty array
  // is truthy and would leave the row blank, so callers with an empty list pass undefined, unless
  // blank is what they want.
  const isText = typeof children === 'string';
  return (
    <Touchable testID={testID} onPress={onPress} style={styles.row}>
      <View style={[styles.value, wraps && styles.wrapped]}>
        {isText || !children ? (
          <MediumFont numberOfLines={1} style={children ? styles.text : styles.placeholder}>
            {children || placeholder}
          </MediumFont>
        ) : (
          children
        )}
      </View>
      <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
    </Touchable>
  );
});
