/*
 * Lays a translucent themed layer over its parent and centres its children on it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';

/**
 * Zero on all four edges stretches the layer over the parent, and the high `zIndex` keeps it above
 * siblings that are rendered later.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(isLightTheme ? colors.main.light : colors.main.dark, 0.4),
  },
}));

type Props = {
  /**
   * Replaces the translucent colour; an opaque value hides the content below.
   */
  backgroundColor?: string;
  testID?: string;
  /**
   * Applied last, so it can override the layer's own values, as `LoadingIndicator` does with
   * `zIndex`.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** An overlay that blocks touches on its parent's content. */
export function LoaderWrapper({ backgroundColor, testID, style, children }: Props) {
  const styles = useStyles();
  return (
    <View
      testID={testID}
      aria-busy
      style={[styles.overlay, backgroundColor ? { backgroundColor } : null, style]}
    >
      {children}
    </View>
  );
}
