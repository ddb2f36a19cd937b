/*
 * Two small text styles that the settings share, one for titles and one for explanations. Both
 * pass their remaining props on to `SmallFont` and put the caller's `style` last, so it can
 * override the margins and colours set here.
 */
import type { ComponentProps } from 'react';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  label: { fontWeight: '400', color: colors.texts.mediumGray },
  hint: { marginBottom: 10, fontWeight: '400', color: colors.texts.gray },
}));

/**
 * Margins above and below the title, 0 and 20 by default. A `marginTop` or `marginBottom` in
 * `style` wins over them.
 */
type LabelProps = ComponentProps<typeof SmallFont> & { mt?: number; mb?: number };

/** The title of one or more settings. */
export function Label({ mt = 0, mb = 20, style, ...props }: LabelProps) {
  const styles = useStyles();
  return <SmallFont {...props} style={[styles.label, { marginTop: mt, marginBottom: mb }, style]} />;
}

/** Explains the setting above it. */
export function Hint({ style, ...props }: ComponentProps<typeof SmallFont>) {
  const styles = useStyles();
  return <SmallFont {...props} style={[styles.hint, style]} />;
}
