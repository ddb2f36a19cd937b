import { View } from 'react-native';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

const HEIGHT = 5;

const useStyles = makeStyles(({ colors }) => ({
  bar: {
    zIndex: 3,
    height: HEIGHT,
    marginTop: -HEIGHT,
    backgroundColor: colors.main.light,
    boxShadow: '0 3px 5px rgba(0, 0, 0, 0.08)',
  },
}));

/** Separates the tablet's toolbar from the column headers, which have the same colour. */
export function TabletShadowBar() {
  const styles = useStyles();
  const isTablet = useIsTablet();
  const { isLightTheme } = useTheme().currentTheme;
  return isTablet && isLightTheme ? <View pointerEvents="none" style={styles.bar} /> : null;
}
