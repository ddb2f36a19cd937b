import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { ModalScreens } from '@/navigation/routes';
import { getChosenDateFields } from '@/report-engine/calendarFields';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '@/ui/buttons/Touchable';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

const useStyles = makeStyles(({ colors }) => ({
  row: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.dividers.headerDivider,
  },
  text: { textAlign: 'center' },
}));

/**
 * Asks for the dates of a calendar that has none: none were chosen, or their fields were deleted or have got another
 * type. A widget chooses them by itself.
 */
export const MissingDates = observer(function MissingDates() {
  const styles = useStyles();
  const { t } = useTranslation();
  const openSheet = useOpenSheet();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const { currentApplication, currentReport, isScreenMode } = useCurrentSolution();
  const { fields } = currentReport.state?.calendarFieldsWindow ?? {};
  if (!isScreenMode || getChosenDateFields(currentApplication.structure, fields).length > 0) return null;
  return (
    <Touchable
      testID="calendar-missing-dates"
      onPress={() => openSheet(ModalScreens.dateFieldChooseModal)}
      style={styles.row}
    >
      <SmallFont style={[styles.text, { color: solutionTextColor }]}>
        {t('date-fields-modal.helper')}
      </SmallFont>
    </Touchable>
  );
});
