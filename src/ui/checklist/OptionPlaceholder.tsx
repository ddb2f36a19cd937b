/*
 * Draws an icon in a dashed circle with a title beside it; it handles no press itself, so the
 * caller wraps it in a touchable.
 */
import { View } from 'react-native';
import { icon, line } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

/**
 * Built once at module level: an icon component created during render would be a new type each
 * time, and React would mount it again. The keys also define the allowed values of `kind`, so a
 * new entry here is all that a new kind needs.
 */
const icons = {
  date: icon('CalendarIcon', line('M4 6h16v14H4zM4 10.5h16M8.5 3.5V7M15.5 3.5V7', 1.8), 14),
  person: icon('PersonIcon', line('M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20.5a7.5 7.5 0 0 1 15 0', 1.8), 14),
};

type Props = { kind: keyof typeof icons; title: string; testID: string };

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 14,
    borderColor: colors.icon.regentGray,
  },
  title: { color: colors.texts.labelGray },
}));

/** The button for an option that the item does not have yet. */
export function OptionPlaceholder({ kind, title, testID }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const Icon = icons[kind];
  return (
    <View testID={testID} style={styles.row}>
      <View style={styles.circle}>
        <Icon fill={colors.icon.regentGray} />
      </View>
      <SmallFont style={styles.title}>{title}</SmallFont>
    </View>
  );
}
