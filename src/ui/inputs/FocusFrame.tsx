import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';

type Props = {
  isFocused?: boolean;
  /** Gives way where there is less room: for tall fields. */
  canShrink?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const useStyles = makeStyles(({ colors }) => ({
  halo: { borderWidth: 2, borderRadius: 10, borderColor: 'transparent' },
  shrinking: { flexShrink: 1 },
  frame: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.border.alto,
  },
}));

/** The border of an input, with a glow while it is focused. */
export const FocusFrame = observer(function FocusFrame({
  isFocused = true,
  canShrink = false,
  style,
  children,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  return (
    <View
      style={[
        styles.halo,
        canShrink && styles.shrinking,
        isFocused && { borderColor: withAlpha(color, 0.3) },
      ]}
    >
      <View style={[styles.frame, canShrink && styles.shrinking, isFocused && { borderColor: color }, style]}>
        {children}
      </View>
    </View>
  );
});
