import type { ReactNode } from 'react';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors, accents }) => ({
  caption: { marginBottom: 8, textTransform: 'uppercase', color: colors.texts.mediumGray },
  error: { marginTop: 4, color: accents.error },
}));

export function FieldCaption({ children }: { children: ReactNode }) {
  return <ExtraSmallFont style={useStyles().caption}>{children}</ExtraSmallFont>;
}

export function FieldError({ message }: { message?: string }) {
  const styles = useStyles();
  if (!message) return null;
  return (
    <ExtraSmallFont role="alert" style={styles.error}>
      {message}
    </ExtraSmallFont>
  );
}
