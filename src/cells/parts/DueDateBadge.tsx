import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { CircleCheckmarkIcon } from '@/ui/icons/icons';
import { namedDrawing } from '@/ui/icons/namedDrawing';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { CompletedLateIcon } from './drawings';
import { DueDaysSign } from './DueDaysSign';
import { getDueText } from './getDueText';

interface Props {
  /** The days until the due date, or until it was completed; negative when overdue. */
  overdueDays: number;
  isComplete: boolean;
  /** Whether a text beside it says the same. */
  isExplained?: boolean;
}

const useStyles = makeStyles(() => ({ sign: { height: 20, flexShrink: 0, justifyContent: 'center' } }));

/** The state of a due date: the number of days, or an icon. */
export function DueDateBadge({ overdueDays, isComplete, isExplained = false }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <View
      testID={isComplete ? 'complete-status-container' : undefined}
      {...(isExplained ? { 'aria-hidden': true } : namedDrawing(getDueText(t, overdueDays, isComplete)))}
      style={styles.sign}
    >
      {isComplete ? (
        overdueDays < 0 ? (
          <CompletedLateIcon fill={colors.icon.warning} />
        ) : (
          <CircleCheckmarkIcon size={20} fill={Colors.dGreen} />
        )
      ) : (
        <DueDaysSign days={overdueDays} size={20} />
      )}
    </View>
  );
}
