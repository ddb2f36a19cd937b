import { View, type ViewProps } from 'react-native';
import { makeStyles } from '../theme/makeStyles';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  base: { width: '100%', height: 1, opacity: 0.6 },
  thin: {
    backgroundColor: isLightTheme ? colors.dividers.modalDivider : colors.dividers.bottomBarDivider,
  },
  header: { backgroundColor: colors.dividers.headerDivider },
  indented: { width: 'auto', marginVertical: 12, marginHorizontal: 16 },
  opaque: { opacity: 1 },
  vertical: {
    alignSelf: 'center',
    width: 1,
    minHeight: 20,
    marginHorizontal: 12,
    backgroundColor: colors.dividers.modalDivider,
  },
}));

const DEFAULT_HEIGHT = 24;

type HeightProps = ViewProps & {
  /** The total height, with the line in the middle. */
  height?: number;
};

/** A line without a colour: pass one in `style`. */
export function BaseDivider({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.base, style]} />;
}

export function ThinDivider({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.base, styles.thin, style]} />;
}

export function HeaderDivider({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.base, styles.header, styles.opaque, style]} />;
}

export function Divider({ height, style, ...props }: HeightProps) {
  const styles = useStyles();
  const marginVertical = (height || DEFAULT_HEIGHT) / 2;
  return <View {...props} style={[styles.base, styles.header, { marginVertical }, style]} />;
}

export function IndentedDivider({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.base, styles.header, styles.indented, style]} />;
}

export function InvisibleDivider({ height, style, ...props }: HeightProps) {
  const styles = useStyles();
  const marginVertical = (height || DEFAULT_HEIGHT) / 2;
  return <View {...props} style={[styles.base, { marginVertical }, style]} />;
}

export function VerticalDivider({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.vertical, style]} />;
}
