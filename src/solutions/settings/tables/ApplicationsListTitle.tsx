/*
 * Renders the heading above a group of tables, marked as a header for screen readers, with a
 * divider below. The space above is 8 by default; the hidden group passes 24 below active tables
 * and 0 when it comes first.
 */
import { View } from 'react-native';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

interface Props {
  title: string;
  marginTop?: number;
}

const useStyles = makeStyles(({ colors, text }) => ({
  title: { paddingLeft: 18, fontWeight: text.small.weight, color: colors.texts.gray },
  divider: { marginTop: 12, marginBottom: 8 },
}));

export function ApplicationsListTitle({ title, marginTop = 8 }: Props) {
  const styles = useStyles();
  return (
    <View style={{ marginTop }}>
      <MediumFont accessibilityRole="header" style={styles.title}>
        {title}
      </MediumFont>
      <ThinDivider style={styles.divider} />
    </View>
  );
}
