import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  label: { fontWeight: '400', textTransform: 'uppercase', color: colors.texts.mediumGray },
  dropdown: { height: 48, justifyContent: 'center' },
  displayFormat: { minHeight: 48, justifyContent: 'center', borderRadius: 12 },
}));

/** The label of a section in the settings of a field type. */
export function Label({
  mt = 0,
  mb = 20,
  style,
  ...props
}: ComponentProps<typeof SmallFont> & { mt?: number; mb?: number }) {
  const styles = useStyles();
  return <SmallFont {...props} style={[styles.label, { marginTop: mt, marginBottom: mb }, style]} />;
}

export function DropdownContainer({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.dropdown, style]} />;
}

/** The button that opens the display format picker. */
export function DisplayFormatWrapper({ style, ...props }: TouchableProps) {
  const styles = useStyles();
  return <Touchable {...props} style={[styles.displayFormat, style]} />;
}
