import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ accents }) => ({
  message: { minHeight: 20, marginTop: 8, fontWeight: '400', color: accents.error },
}));

/** Says under an input what is wrong with it; keeps its line while there is nothing to say. */
export function EditMessage({ children = '', testID }: { children?: string; testID?: string }) {
  const styles = useStyles();
  return (
    <SmallFont testID={testID} role={children ? 'alert' : undefined} style={styles.message}>
      {children}
    </SmallFont>
  );
}
