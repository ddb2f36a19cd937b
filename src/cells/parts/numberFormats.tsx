import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont, SmallFont } from '@/ui/theme/typography';

type TextProps = ComponentProps<typeof SmallFont>;

const useStyles = makeStyles(({ colors }) => ({
  number: { fontWeight: '500', lineHeight: 24 },
  smallNumber: { color: colors.texts.title },
  label: { fontSize: 14, textTransform: 'uppercase', color: colors.texts.mediumGray },
  sample: { lineHeight: 16, color: colors.texts.labelGray },
  nameWrapper: { flex: 1, alignItems: 'flex-end' },
  touchable: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: 52,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
}));

/** The text style of number and currency fields in forms, settings and histories. */
export function NumberFormat({ style, ...props }: TextProps) {
  const styles = useStyles();
  return <MediumFont {...props} style={[styles.number, style]} />;
}

/** The same for cells. */
export function SmallNumberFormat({ style, ...props }: TextProps) {
  const styles = useStyles();
  return <SmallFont numberOfLines={1} {...props} style={[styles.smallNumber, style]} />;
}

/** The label of a selector in the settings of number and currency fields. */
export function PrecisionLabel({ style, ...props }: TextProps) {
  const styles = useStyles();
  return <ExtraSmallFont {...props} style={[styles.label, style]} />;
}

export function PrecisionTouchable({ style, ...props }: TouchableProps) {
  const styles = useStyles();
  return <Touchable {...props} style={[styles.touchable, style]} />;
}

export function NameWrapper({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.nameWrapper, style]} />;
}

export function DarkGrayLabel({ style, ...props }: TextProps) {
  const styles = useStyles();
  return <SmallFont {...props} style={[styles.sample, style]} />;
}
