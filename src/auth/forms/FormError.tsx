import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

/** Reserves its line, so that the layout does not shift when an error appears or disappears. */
export function FormError({ text }: { text?: string }) {
  const styles = useStyles();
  return (
    <SmallFont role={text ? 'alert' : undefined} style={styles.text}>
      {text ?? ' '}
    </SmallFont>
  );
}

const useStyles = makeStyles(({ accents }) => ({
  text: { marginVertical: 14, textAlign: 'center', color: accents.error },
}));
