import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

/** Keeps its line free, so that nothing jumps when an error comes or goes. */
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
