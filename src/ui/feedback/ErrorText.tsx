import type { ComponentProps, ComponentType } from 'react';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont } from '../theme/typography';
import { useAnnouncement } from './useAnnouncement';

type FontProps = ComponentProps<typeof ExtraSmallFont>;

type Props = Omit<FontProps, 'children'> & {
  children: string;
  Font?: ComponentType<FontProps>;
};

const useStyles = makeStyles(({ accents }) => ({ error: { color: accents.error } }));

/** What is wrong with an entry, below it. Screen readers say it when it appears. */
export function ErrorText({ Font = ExtraSmallFont, style, ...props }: Props) {
  const styles = useStyles();
  useAnnouncement(props.children);
  return <Font role="alert" {...props} style={[styles.error, style]} />;
}
