import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { makeStyles } from '../theme/makeStyles';
import { InlineHtml } from './InlineHtml';

const useStyles = makeStyles(({ colors }) => ({
  text: { marginBottom: 6, fontWeight: '400', color: colors.texts.labelGray },
}));

/** The help text of a field. */
export function HelpText({ value }: { value: KavroDocValue | null | undefined }) {
  const styles = useStyles();
  return value?.html ? <InlineHtml html={value.html} style={styles.text} /> : null;
}
