import {
  Pressable,
  type PressableProps,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { AddIcon } from '../icons/icons';
import { getTextColorOn, withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';

const useStyles = makeStyles(() => ({
  content: { flex: 1 },
  container: { position: 'absolute', right: 0, bottom: 24, left: 0, alignItems: 'center' },
  drillIn: { bottom: 36 },
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    elevation: 4,
  },
  pressed: { transform: [{ scale: 0.94 }] },
}));

/** Wraps a screen's content and the floating button above it. */
export function Content({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.content, style]} />;
}

/** Positions the button; touches beside it pass through. */
export function AddNewContainer({ isDrillInMode, style, ...props }: ViewProps & { isDrillInMode?: boolean }) {
  const styles = useStyles();
  return (
    <View
      pointerEvents="box-none"
      {...props}
      style={[styles.container, isDrillInMode && styles.drillIn, style]}
    />
  );
}

type AddNewProps = Omit<PressableProps, 'style' | 'children'> & {
  color: string;
  style?: StyleProp<ViewStyle>;
};

/** The round button with a plus sign, in the colour of what it adds to. */
export function AddNew({ color, style, ...props }: AddNewProps) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: color, boxShadow: `0px 6px 12px ${withAlpha(color, 0.24)}` },
        pressed && styles.pressed,
        style,
      ]}
    >
      <AddIcon size={26} fill={getTextColorOn(color)} />
    </Pressable>
  );
}
