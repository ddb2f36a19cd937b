import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { resetTime, serverToLocalDate, todayAtTimeZone } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { HeaderDivider } from '@/ui/lists/dividers';
import { KavroDatePicker } from '@/ui/pickers/KavroDatePicker';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
}));

export const DueDateModal = observer(function DueDateModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { colors } = useTheme().currentTheme;
  const { value, onChange } = useParams('dueDate');
  const { date, include_time } = value?.to_date ?? {};
  const [firstDay] = useState(() =>
    resetTime((date ? serverToLocalDate(date, include_time) : todayAtTimeZone()).toISOString()),
  );
  const [day, setDay] = useState(firstDay);
  const leave = useConfirmLeave(day !== firstDay);

  const choose = (chosen: string | null) => {
    // The platform keeps a due date's time, unless it is told that there is none any more.
    onChange({ to_date: { date: chosen, ...(include_time && { include_time: false }) } });
  };
  return (
    <View testID="due-date-picker" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t('my-work.task-modal.fields.due_date')}
        headerColor={colors.main.primary}
        leftComponent="clear"
        onCancel={() => {
          if (date) choose(null);
          leave();
        }}
        rightComponent="done"
        onClose={() => {
          if (!date || day !== firstDay) choose(day);
          leave();
        }}
      />
      <HeaderDivider />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
        <KavroDatePicker
          currentDate={day}
          solutionColor={colors.main.primary}
          onDateSelect={({ dateString }) => setDay(resetTime(dateString))}
        />
      </ScrollView>
    </View>
  );
});
