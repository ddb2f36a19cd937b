/*
 * Shows the operator of a list as a switch with two segments. It is controlled: the selected
 * segment follows from the operator prop, and a press is only translated into an operator and
 * passed to onChange.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { Operator } from '@/model/reports/Operator';
import { StyledSegmentControl } from '@/ui/inputs/StyledSegmentControl';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

interface Props {
  operator: Operator;
  /** Receives the other operator. */
  onChange: (operator: Operator) => void;
}

const useStyles = makeStyles(() => ({
  control: { width: 112, minHeight: 28 },
  label: { textTransform: 'uppercase' },
}));

/** Whether all conditions of a list must match, or any of them. */
export const SegmentControl = observer(function SegmentControl({ operator, onChange }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  // The order of the labels is tied to the numbers: "and" is segment 0 and "or" is segment 1, both
  // in selectedIndex and in onChange. Change all three together, or a press reports the opposite
  // of its label. An operator other than And selects segment 1.
  return (
    <StyledSegmentControl
      testID="segment-control"
      values={[t('filter.operators.and'), t('filter.operators.or')]}
      selectedIndex={operator === Operator.And ? 0 : 1}
      tintColor={adaptiveSolutionColor}
      backgroundColor={theme.colors.filter.segmentedButtonBackground}
      fontStyle={styles.label}
      activeFontStyle={{ color: getTextColorOn(adaptiveSolutionColor) }}
      onChange={({ nativeEvent }) =>
        onChange(nativeEvent.selectedSegmentIndex === 0 ? Operator.And : Operator.Or)
      }
      style={styles.control}
    />
  );
});
