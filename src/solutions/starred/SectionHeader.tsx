/*
 * Draws a pressable section title with an arrow in front. It keeps no state, so the parent has to
 * change `collapsed` in response to `onPress`.
 */
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { AngleDownIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  title: string;
  onPress: () => void;
  /** Keeps the arrow pointing down. */
  collapsed?: boolean;
}

/**
 * A quarter turn counterclockwise makes the downward arrow point to the right.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 10 },
  turned: { transform: [{ rotate: '-90deg' }] },
}));

/**
 * Leaving out `collapsed` gives the turned arrow, because the turn is applied when the value is
 * false.
 */
export function SectionHeader({ title, onPress, collapsed = false }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={!collapsed && styles.turned}>
        <AngleDownIcon size={14} fill={colors.texts.mediumGray} />
      </View>
      <Typography fontSize={18} fontWeight={600} color={colors.texts.inputText}>
        {title}
      </Typography>
    </Touchable>
  );
}
