import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { RecordPlaceholder } from './controlPieces';
import { formatReadOnly } from './formatReadOnly';

type Props = {
  value: string;
  precision?: number | null;
  separator?: boolean;
  prefix?: string;
  suffix?: string;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { fontWeight: '400', lineHeight: 24 },
}));

/** A stored number with its sign or unit. */
export function ReadOnly({ value, precision, separator, prefix = '', suffix = '' }: Props) {
  const styles = useStyles();
  if (!value) return <RecordPlaceholder />;
  return (
    <View style={styles.row}>
      <MediumFont numberOfLines={1} style={styles.text}>
        {prefix + formatReadOnly(value, { precision, separator }) + suffix}
      </MediumFont>
    </View>
  );
}
