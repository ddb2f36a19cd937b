/*
 * Lists the offered view kinds and creates a report of the pressed one. `choose` sends map and
 * calendar to a sheet where a field is selected, passing on the kind and folder; the other kinds
 * go straight to `addReport`. While that runs, `isBusy` shows the loader and blocks further
 * presses. The header leads back to the report list or, when closed, to the solution view.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import { ReportView } from '@/model/reports/ReportView';
import { offeredViews } from '@/model/reports/viewKinds';
import { navigate } from '@/navigation/navigationRef';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { icons } from '../header/reportIcons';
import { useAddReport } from './useAddReport';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  list: { padding: 16, gap: 4 },
}));

/** Adds a report of the selected view kind. */
export const SwitchReportType = observer(function SwitchReportType() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const navigation = useNavigation();
  const { permissions } = useWorkspacePermissions();
  // Whoever may not add records can only create private reports. The rights may arrive after this screen has opened.
  const ownFolder = permissions.canAddRecord ? undefined : PRIVATE_FOLDER_ID;
  // The default applies when `folderId` is undefined: a folder's plus button passes its id, which
  // wins, while the add row below the list passes none. In that case a member with `canAddRecord`
  // has no folder id, and one without it gets `PRIVATE_FOLDER_ID`.
  const { folderId = ownFolder } = useParams('Create Report');
  const { adaptiveSolutionColor, solutionId } = useCurrentSolution();
  const openSheet = useOpenSheet();
  const addReport = useAddReport();
  const [isBusy, setIsBusy] = useState(false);

  const choose = async (view: ReportView) => {
    // A second press during the request would otherwise add a second report.
    if (isBusy) return;
    // Maps and calendars need a field first: these screens let the member select it, then create the report.
    if (view === ReportView.map) {
      openSheet(SolutionScreens.location, { createReportType: view, folderId });
      return;
    }
    if (view === ReportView.calendar) {
      // `ViewTabs` opens the same sheet without params, for the report already open;
      // `createReportType` marks this call as a creation.
      openSheet(ModalScreens.dateFieldChooseModal, { createReportType: view, folderId });
      return;
    }
    // Set after the two sheet cases, which return early and so do not show the loader. The await
    // below keeps it up until `addReport` has finished.
    setIsBusy(true);
    await addReport(view, folderId);
    setIsBusy(false);
  };

  return (
    <View style={styles.screen}>
      <ModalHeader
        title={t('modals.new-report')}
        leftComponent="back"
        onCancel={navigation.goBack}
        onClose={() => navigate(SolutionScreens.solutionView, { mainSolutionId: solutionId })}
      />
      <ThinDivider />
      <ScrollView contentContainerStyle={styles.list}>
        {offeredViews.map((view) => {
          const Icon = icons[view];
          return (
            <ActionListItem
              key={view}
              testID={`new-report-${view}`}
              item={{
                title: t(`solutions.views.${view}`),
                icon: <Icon fill={adaptiveSolutionColor} />,
                // The press handler does not use the promise of the async `choose`, hence `void`.
                onPress: () => void choose(view),
              }}
              rightComponent={<ArrowRightIcon size={8} fill={colors.buttons.close} />}
            />
          );
        })}
      </ScrollView>
      {isBusy ? <SimpleLoader /> : null}
    </View>
  );
});
