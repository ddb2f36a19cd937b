import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { resetTime, serverToLocalDate, todayAtTimeZone } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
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
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { colors } = useTheme().currentTheme;
  const { value, onChange } = useParams('dueDate');
  const { date, include_time } = value?.to_date ?? {};
  const [start] = useState(() => (date ? serverToLocalDate(date, include_time) : todayAtTimeZone()));
  const [day, setDay] = useState(resetTime(start.toISOString()));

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
          navigation.goBack();
        }}
        rightComponent="done"
        onClose={() => {
          if (!date || day !== resetTime(start.toISOString())) choose(day);
          navigation.goBack();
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
