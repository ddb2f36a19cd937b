/*
 * Builds the main screen of the report switcher: a search field above a scrolling `ReportList`,
 * with a row for adding a report fixed at the bottom. The query is local state handed down to the
 * list. Opening the screen resets menu state left in the stores and calls `renewReports`. The edit
 * and duplicate dialogs are mounted once, beside the list, and the rows ask for the menu through
 * `reportToEditStore`.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { SwitchReportScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { renewReports } from '@/report-engine/loadReports';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { useCoveredHeight } from '@/ui/hooks/useCoveredHeight';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DuplicateReportModal } from '../edit-report/DuplicateReportModal';
import { EditReportModal } from '../edit-report/EditReportModal';
import { ReportList } from './ReportList';

/** The height of the "add report" row below the list. */
const CREATE_REPORT_BLOCK_HEIGHT = 70;

/**
 * The add row lies over the list, so the list needs padding below or its last report would stay
 * hidden. The value in `list` is overridden during rendering by one that adds the covered height.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { paddingTop: 8, paddingBottom: CREATE_REPORT_BLOCK_HEIGHT },
  createBlock: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: CREATE_REPORT_BLOCK_HEIGHT,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
}));

/** Closes what may still be open from the last visit: the menu of a report, or the dialog that duplicates it. */
function closeMenus() {
  const { reportStore, reportToEditStore } = getStores();
  reportToEditStore.setEditReportModalVisible(false);
  reportStore.handleModal(Modal.switchReports);
}

/** All reports of the application that are visible to the member. */
export const SwitchReport = observer(function SwitchReport() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const [query, setQuery] = useState('');
  // With a covered height of 300 the list gets 70 + 300 = 370 of bottom padding, so its end can
  // still be scrolled into sight.
  const coveredHeight = useCoveredHeight();
  const { adaptiveSolutionColor, applicationId, plenxContext, solutionId } = useCurrentSolution();
  // Runs again when the solution or application changes. What `renewReports` returns becomes the
  // effect's cleanup, so keep the arrow's direct return.
  useEffect(() => renewReports(solutionId, applicationId), [solutionId, applicationId]);
  // A layout effect runs before the screen is painted, so a menu left open does not flash up.
  useLayoutEffect(closeMenus, []);
  const { isViewOnly } = useWorkspacePermissions();

  // The header closes through the parent navigator, since this screen is the first of the nested
  // stack and the sheet belongs to the outer one.
  return (
    <View style={styles.screen}>
      <ModalHeader
        title={t('modals.report-title')}
        leftComponent="none"
        rightComponent="done"
        onClose={() => navigation.getParent().goBack()}
      />
      <View style={styles.search}>
        <SearchInput value={query} onInputChange={setQuery} placeholder={t('reports.search-placeholder')} />
      </View>
      <ThinDivider />
      <ScrollView
        testID="report-list"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.list, { paddingBottom: CREATE_REPORT_BLOCK_HEIGHT + coveredHeight }]}
      >
        <ReportList query={query} />
      </ScrollView>
      {isViewOnly ? null : (
        <>
          <View style={styles.createBlock}>
            <AddItemFooter
              title={t('reports.create-new')}
              color={adaptiveSolutionColor}
              onPress={() => navigation.navigate(SwitchReportScreens.createReport, { plenxContext })}
            />
          </View>
          <EditReportModal />
          <DuplicateReportModal />
        </>
      )}
    </View>
  );
});
