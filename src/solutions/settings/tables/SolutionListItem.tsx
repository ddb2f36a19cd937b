/*
 * Draws one selectable row for a solution, with its icon, its name and a selection mark. It holds
 * no selection of its own: the parent passes the selected id and receives the whole solution on a
 * press.
 */
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { FAIcon } from '@/ui/icons/FAIcon';
import { RoundBox } from '@/ui/lists/RoundBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';

interface Props {
  solution: SolutionModel;
  disabled: boolean;
  /**
   * Undefined while nothing is selected, in which case no row is marked.
   */
  selectedSolutionID?: string;
  onSelectedSolution: (solution: SolutionModel) => void;
  /**
   * The same for the whole list when the parent passes one colour, unlike the icon colour, which
   * is derived from each solution.
   */
  checkMarkColor: string;
}

/**
 * The name takes the remaining width, which keeps the selection marks aligned at the right edge
 * however long the names are.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16, gap: 12 },
  faint: { opacity: 0.4 },
  pressed: { opacity: 0.6 },
  name: { flex: 1, color: colors.texts.inputText },
}));

export const SolutionListItem = observer(function SolutionListItem({
  solution,
  disabled,
  selectedSolutionID,
  onSelectedSolution,
  checkMarkColor,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useColorDarkMode(solution.logo_color);
  const isSelected = solution.id === selectedSolutionID;
  return (
    <Pressable
      testID="solution-touchable-item"
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onSelectedSolution(solution)}
      style={({ pressed }) => [styles.row, disabled && styles.faint, pressed && styles.pressed]}
    >
      <FAIcon
        iconName={solution.logo_icon}
        iconColor={adaptiveSolutionColor}
        containerSize={40}
        iconSize={20}
      />
      <MediumFont numberOfLines={1} style={styles.name}>
        {solution.name}
      </MediumFont>
      <RoundBox selected={isSelected} color={checkMarkColor} />
    </Pressable>
  );
});
