/*
 * Renders its text centred with a small right margin. A passed `style` comes last and so overrides
 * both.
 */
import type { ComponentProps } from 'react';
import { makeStyles } from '@/ui/theme/makeStyles';
import { NormalFont } from '@/ui/theme/typography';

const useStyles = makeStyles(() => ({ flag: { textAlign: 'center', marginRight: 4 } }));

/** An emoji flag. */
export function Flag({ style, ...props }: ComponentProps<typeof NormalFont>) {
  const styles = useStyles();
  return <NormalFont {...props} style={[styles.flag, style]} />;
}
