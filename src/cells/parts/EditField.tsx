/*
 * Draws a status value as a pill that is only as wide as its text needs, with a down arrow after
 * the label and an optional error line below. A given `color` replaces the theme's tag background
 * and also decides the label's and the arrow's colours. No state is kept: a press only calls
 * `onPress`, and a changed value has to come back through the props.
 */
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { useTitleColor } from './useTitleColor';

type Props = { value: string; color?: string | null; error?: string; onPress?: () => void };

const useStyles = makeStyles(({ colors, accents }) => ({
  pill: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginTop: 8,
    paddingRight: 12,
    borderRadius: 8,
    backgroundColor: colors.container.fieldTag,
  },
  label: {
    flexShrink: 1,
    lineHeight: 24,
    paddingVertical: 4,
    paddingHorizontal: 16,
  },
  error: { marginTop: 4, color: accents.error },
}));

/** An editable status in the record form. */
export function EditField({ value, color, error, onPress }: Props) {
  const styles = useStyles();
  const { icon, main } = useTheme().currentTheme.colors;
  // Label and arrow get their colours from different places, this hook and `getTextColorOn`, so a
  // change to one does not carry over to the other.
  const { titleColor } = useTitleColor({ color });
  const onColor = color ? getTextColorOn(color) : main.light;
  return (
    <View>
      <Touchable onPress={onPress} style={[styles.pill, color ? { backgroundColor: color } : null]}>
        <SmallFont
          testID="status-default-text"
          numberOfLines={1}
          style={[styles.label, { color: titleColor }]}
        >
          {value}
        </SmallFont>
        <ArrowDownSmallIcon fill={color ? onColor : icon.regentGray} />
      </Touchable>
      {error ? <ExtraSmallFont style={styles.error}>{error}</ExtraSmallFont> : null}
    </View>
  );
}
