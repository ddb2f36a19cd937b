import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';

type TextProps = ComponentProps<typeof SmallFont>;

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { color: colors.texts.inputText },
  leftMargin: { marginLeft: 10 },
}));

/** The row with a slider and its value. */
export function NumberSliderWrapper({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.row, style]} />;
}

/** The value without a slider. */
export function NumberSliderValue({ style, ...props }: TextProps) {
  const styles = useStyles();
  return <MediumFont numberOfLines={1} {...props} style={[styles.text, style]} />;
}

/** The value beside a slider. */
export function NumberSliderPrefix({
  isMarginLeft = false,
  style,
  ...props
}: TextProps & { isMarginLeft?: boolean }) {
  const styles = useStyles();
  return (
    <SmallFont numberOfLines={1} {...props} style={[styles.text, isMarginLeft && styles.leftMargin, style]} />
  );
}
