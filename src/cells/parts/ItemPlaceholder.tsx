import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';

const useStyles = makeStyles(({ colors }) => ({
  dash: { width: 16, height: 2, top: 2, borderRadius: 2, backgroundColor: colors.placeholderColor },
}));

/** The dash for a linked record without a value. */
export function ItemPlaceholder() {
  const styles = useStyles();
  return <View style={styles.dash} />;
}
