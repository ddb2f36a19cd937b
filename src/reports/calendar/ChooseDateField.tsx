import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { isIOS } from '@/platform/device';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { FooterControls } from '@/ui/sheets/FooterControls';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useCalendarRecord } from './useCalendarRecord';

const useStyles = makeStyles(({ colors }) => ({
  list: { flex: 1 },
  help: { padding: 16, paddingBottom: 8, color: colors.texts.gray },
}));

/** The sheet that selects the date field of a record that is created in a calendar. */
export const ChooseDateField = observer(function ChooseDateField() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { start, includeTime } = useParams('chooseFieldCalendar');
  const { adaptiveSolutionColor } = useCurrentSolution();
  const { createRecord, dateFields } = useCalendarRecord();
  const [chosenSlug, setChosenSlug] = useState(dateFields[0]?.slug);
  // A colleague may have taken the selected one out of the calendar.
  const chosen = dateFields.find(({ slug }) => slug === chosenSlug) ?? dateFields[0];
  return (
    <>
      <ModalHeader
        title={t('calendar.choose-field')}
        hasTopBar={isIOS}
        leftComponent="none"
        rightComponent="none"
      />
      <HeaderDivider />
      <ScrollView role="radiogroup" style={styles.list}>
        <ExtraSmallFont style={styles.help}>{t('calendar.choose-date-field')}</ExtraSmallFont>
        {dateFields.map((field) => (
          <ChoiceRow
            key={field.slug}
            title={field.label}
            isSelected={field === chosen}
            color={adaptiveSolutionColor}
            onPress={() => setChosenSlug(field.slug)}
          />
        ))}
      </ScrollView>
      <FooterControls
        primaryColor={adaptiveSolutionColor}
        leftButton={{ label: t('common.cancel'), onPress: navigation.goBack }}
        rightButton={{
          label: t('common.next'),
          onPress: () => createRecord(chosen, { start, includeTime }, 'replace'),
        }}
      />
    </>
  );
});
