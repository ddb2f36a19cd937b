import type { StyleProp, ViewStyle } from 'react-native';
import { PlusIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { readableColor } from '../theme/readableColor';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Touchable } from './Touchable';

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, marginLeft: 8, fontWeight: '500', textTransform: 'uppercase' },
  disabled: { opacity: 0.5 },
}));

type Props = {
  title?: string;
  /** Without it the row that holds the button takes the press. */
  handlePress?: () => void;
  primaryColor?: string;
  disabled?: boolean;
  hasBorder?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function AddPlusButton({
  title,
  handlePress,
  primaryColor,
  disabled,
  hasBorder = false,
  style,
}: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const color = primaryColor && readableColor(primaryColor, currentTheme);
  return (
    <Touchable
      testID={`${title ?? ''}.plus-button`}
      disabled={disabled}
      hitSlop={12}
      onPress={handlePress}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <PlusIcon size={20} fill={color} withBorder={hasBorder} />
      {title ? <SmallFont style={[styles.title, color ? { color } : null]}>{title}</SmallFont> : null}
    </Touchable>
  );
}
