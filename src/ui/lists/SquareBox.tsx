import { View } from 'react-native';
import { CheckMarkIcon } from '../icons/icons';
import { getTextColorOn } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { SelectionMark, type SelectionMarkProps } from './SelectionMark';

const useStyles = makeStyles(({ colors }) => ({
  box: {
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 4,
    borderColor: colors.icon.lightGrey,
  },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));

/** The check box of a multiple-choice list. */
export function SquareBox(props: SelectionMarkProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const color = props.color || colors.icon.lightGrey;
  return (
    <SelectionMark
      {...props}
      role="checkbox"
      style={[styles.box, props.selected && { borderColor: color, backgroundColor: color }]}
    >
      {props.selected ? (
        <View testID={`${props.testID ?? ''}-content`} style={styles.content}>
          <CheckMarkIcon width={11} height={9} fill={getTextColorOn(color)} />
        </View>
      ) : null}
    </SelectionMark>
  );
}
