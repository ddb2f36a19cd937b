import type { KavroDocValue } from '@/model/KavroDocValue';
import { htmlToText } from '@/utils/htmlToText';
import { makeStyles } from './theme/makeStyles';
import { SmallFont } from './theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  text: { marginBottom: 6, fontWeight: '400', color: colors.texts.labelGray },
}));

/** What the makers of a field say about it. */
export function HelpText({ value }: { value: KavroDocValue | null | undefined }) {
  const styles = useStyles();
  const text = htmlToText(value?.html ?? '');
  return text ? <SmallFont style={styles.text}>{text}</SmallFont> : null;
}
