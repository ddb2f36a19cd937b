import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ accents }) => ({
  message: { minHeight: 20, marginTop: 8, fontWeight: '400', color: accents.error },
}));

/** The error message below an input; reserves its line while empty. */
export function EditMessage({ children = '', testID }: { children?: string; testID?: string }) {
  const styles = useStyles();
  return (
    <SmallFont testID={testID} role={children ? 'alert' : undefined} style={styles.message}>
      {children}
    </SmallFont>
  );
}
