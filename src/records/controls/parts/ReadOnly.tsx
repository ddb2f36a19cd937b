import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(() => ({ text: { fontWeight: '400', lineHeight: 24 } }));

/** A stored number, formatted by `fields/decimals.ts`. */
export function ReadOnly({ value }: { value: string }) {
  const styles = useStyles();
  if (!value) return <RecordPlaceholder />;
  return (
    <MediumFont numberOfLines={1} style={styles.text}>
      {value}
    </MediumFont>
  );
}
