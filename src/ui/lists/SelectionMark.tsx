import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable';

export type SelectionMarkProps = {
  selected?: boolean;
  color?: string;
  onPress?: () => void;
  testID?: string;
  /** True by default, because the row around it handles the press. */
  disabled?: boolean;
  /** For a mark that handles presses itself. */
  accessibilityLabel?: string;
};

type Props = SelectionMarkProps & {
  role: 'radio' | 'checkbox';
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The shared base of the round and the square mark. */
export function SelectionMark({
  selected = false,
  onPress,
  testID,
  disabled = true,
  accessibilityLabel,
  role,
  style,
  children,
}: Props) {
  if (disabled) {
    return (
      <View testID={testID} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Touchable
      testID={testID}
      accessibilityRole={role}
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      hitSlop={12}
      onPress={onPress}
      style={style}
    >
      {children}
    </Touchable>
  );
}
