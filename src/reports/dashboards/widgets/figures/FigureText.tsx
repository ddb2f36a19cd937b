/*
 * Renders a number on one line, in a font size chosen to fit the width that the text was given.
 * The width is unknown at first and starts as Infinity; onLayout then stores the measured one, and
 * the next render uses it.
 */
import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { makeStyles } from '@/ui/theme/makeStyles';
import { textStyle } from '@/ui/theme/textStyle';
import { LargeFont } from '@/ui/theme/typography';
import { fitFontSize } from './fitFontSize';

interface Props {
  children: string;
  size?: number;
  /**
   * Does not shrink with the font, so a long number takes the same height as a short one.
   */
  lineHeight?: number;
  style?: StyleProp<TextStyle>;
}

const useStyles = makeStyles(({ colors, text }) => ({
  text: { fontFamily: text.family.bold, color: colors.texts.black },
}));

/** A number in bold type. A long one is smaller, because it would be wrong if its end were cut off. */
export function FigureText({
  children,
  size = textStyle.large.size,
  lineHeight = textStyle.large.lineHeight,
  style,
}: Props) {
  const styles = useStyles();
  const fontScale = useFontScale();
  const [width, setWidth] = useState(Infinity);
  // The system enlarges the text by the font scale, so the width is divided by it beforehand: 300
  // at a scale of 1.5 leaves room for 200.
  const fontSize = fitFontSize(children, size, width / fontScale);
  return (
    <LargeFont
      numberOfLines={1}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.text, { fontSize, lineHeight }, style]}
    >
      {children}
    </LargeFont>
  );
}
