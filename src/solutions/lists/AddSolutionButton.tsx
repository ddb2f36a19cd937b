import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(({ colors, accents }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 12 },
  square: {
    width: 40,
    height: 40,
    // Centred below the solutions' larger icons.
    marginLeft: 4,
    marginRight: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: withAlpha(colors.main.primary, 0.06),
  },
  title: { flexShrink: 1, color: accents.link },
}));

/** The row below the solutions that adds one. */
export function AddSolutionButton({ title, onPress }: { title: string; onPress: () => void }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.square}>
        <AddIcon size={14} fill={colors.main.primary} />
      </View>
      <MediumFont numberOfLines={1} style={styles.title}>
        {title}
      </MediumFont>
    </Touchable>
  );
}
