/*
 * Draws a row with an icon, a title and an optional muted detail, which runs the given action when
 * pressed. It keeps no state, so its look depends on the props and the theme.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

type Props = {
  icon: ReactNode;
  title: string;
  /** Shown after the title, in a muted colour. */
  detail?: string;
  onPress: () => void;
  testID?: string;
};

/**
 * The icon column has a fixed width, so titles line up whatever the icon: each starts 20 + 20 + 12
 * = 52 from the left edge.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 44,
    paddingHorizontal: 20,
  },
  icon: { width: 20, alignItems: 'center', marginRight: 12 },
  title: { color: colors.texts.regular },
  detail: { marginLeft: 6, color: colors.texts.mediumGray },
}));

/** A row of a file's menu. */
export function FileAction({ icon, title, detail, onPress, testID }: Props) {
  const styles = useStyles();
  return (
    <Touchable testID={testID} onPress={onPress} style={styles.row}>
      <View style={styles.icon}>{icon}</View>
      <MediumFont style={styles.title}>{title}</MediumFont>
      {detail ? <MediumFont style={styles.detail}>{detail}</MediumFont> : null}
    </Touchable>
  );
}
