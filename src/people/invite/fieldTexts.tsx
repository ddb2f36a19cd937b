/*
 * Provides the caption above and the error below an invitation field, so that the inputs and
 * pickers share one look.
 */
import type { ReactNode } from 'react';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  caption: { marginBottom: 8, textTransform: 'uppercase', color: colors.texts.mediumGray },
  error: { marginTop: 4 },
}));

export function FieldCaption({ children }: { children: ReactNode }) {
  return <ExtraSmallFont style={useStyles().caption}>{children}</ExtraSmallFont>;
}

export function FieldError({ message }: { message?: string }) {
  const styles = useStyles();
  // Without a message nothing is rendered, so the error's margin takes no room under a valid
  // field.
  if (!message) return null;
  return <ErrorText style={styles.error}>{message}</ErrorText>;
}
