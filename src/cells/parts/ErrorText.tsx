import type { ReactNode } from 'react';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ accents }) => ({ error: { marginTop: 4, color: accents.error } }));

/** A validation error below a value in the record form. */
export function ErrorText({ children }: { children?: ReactNode }) {
  const styles = useStyles();
  return <ExtraSmallFont style={styles.error}>{children}</ExtraSmallFont>;
}
