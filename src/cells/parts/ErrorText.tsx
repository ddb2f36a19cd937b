import type { ReactNode } from 'react';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ accents }) => ({ error: { marginTop: 4, color: accents.error } }));

/** What the record form finds wrong with a value, under the value. */
export function ErrorText({ children }: { children?: ReactNode }) {
  const styles = useStyles();
  return <ExtraSmallFont style={styles.error}>{children}</ExtraSmallFont>;
}
