import { View } from 'react-native';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { DuotoneIcon } from './DuotoneIcon';

const useStyles = makeStyles(({ colors }) => ({
  square: {
    width: 30,
    height: 30,
    padding: 2,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Rendered large and scaled down, so that it stays sharp when the header enlarges it.
  frame: {
    width: 150,
    height: 150,
    borderRadius: 10,
    borderColor: colors.main.light,
    transform: [{ scale: 0.1 }],
  },
}));

/** The solution icon of a collapsing header, scaled with the scroll position. */
export function FAIconAnimated({ iconName, iconColor }: { iconName: string; iconColor: string }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <View
      testID={`solution-icon ${iconName}${iconColor}`}
      style={[styles.square, { backgroundColor: iconColor }]}
    >
      <View testID="icon-inner-border" style={styles.frame}>
        <DuotoneIcon name={iconName} size={150} color={colors.main.light} />
      </View>
    </View>
  );
}
