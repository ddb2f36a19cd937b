/*
 * Lists the offered view kinds as radio rows and switches the current report to the pressed one.
 * The mark comes from `reportStore.getReportView`, so it follows the view that `switchView`
 * stores. A press runs through `choose`, which either calls `switchView` or, for a calendar
 * without chosen dates, opens the date field sheet first. `switchView` closes the search, stores
 * the view and navigates to the solution, in that order.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ReportView } from '@/model/reports/ReportView';
import { offeredViews } from '@/model/reports/viewKinds';
import { ModalScreens } from '@/navigation/routes';
import { isIOS } from '@/platform/device';
import { getChosenDateFields } from '@/report-engine/calendarFields';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider } from '@/ui/lists/dividers';
import { RoundBox } from '@/ui/lists/RoundBox';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { icons } from '../../header/reportIcons';
import { useCloseWithView } from '../useCloseWithView';
import { useSwitchView } from '../useSwitchView';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  list: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 32, gap: 12 },
}));

/** Selects the view kind in which the report is shown on this device. */
export const ViewTabs = observer(function ViewTabs() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { reportStore } = useStores();
  const { adaptiveSolutionColor, currentApplication, currentReport, reportId } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const switchView = useSwitchView();
  useCloseWithView(navigation.goBack);
  // Read during rendering, so that the observer draws the mark anew when the stored view changes.
  const currentView = reportStore.getReportView(reportId);

  const choose = (view: ReportView) => {
    // A report may have no state or no `calendarFieldsWindow` yet; the empty object then leaves
    // `fields` undefined instead of making the destructuring throw. `getChosenDateFields` gets the
    // table structure along with it.
    const { fields } = currentReport.state?.calendarFieldsWindow ?? {};
    if (
      view === ReportView.calendar &&
      getChosenDateFields(currentApplication.structure, fields).length === 0
    ) {
      // Shows the calendar once its dates are chosen.
      openSheet(ModalScreens.dateFieldChooseModal);
      // Returns before `switchView`, so the stored view stays as it is when the sheet opens.
      return;
    }
    switchView(view);
  };

  return (
    <View style={styles.screen}>
      <ModalHeader
        hasTopBar={isIOS}
        title={t('solutions.views.title')}
        leftComponent="back"
        onCancel={navigation.goBack}
        rightComponent="none"
      />
      <HeaderDivider style={{ height: 2 }} />
      <ScrollView role="radiogroup" contentContainerStyle={styles.list}>
        {offeredViews.map((view) => {
          const Icon = icons[view];
          const isCurrent = view === currentView;
          return (
            <ActionListItem
              key={view}
              isSelected={isCurrent}
              item={{
                title: t(`solutions.views.${view}`),
                icon: <Icon fill={adaptiveSolutionColor} />,
                boldTitle: isCurrent,
                activeColor: isCurrent ? adaptiveSolutionColor : undefined,
                // Pressing the current view is not filtered out: it takes the same path through
                // `choose`.
                onPress: () => choose(view),
              }}
              rightComponent={<RoundBox selected={isCurrent} color={adaptiveSolutionColor} />}
            />
          );
        })}
      </ScrollView>
    </View>
  );
});
