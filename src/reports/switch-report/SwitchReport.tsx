import { observer } from 'mobx-react-lite';
import { Fragment, useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import type { FolderWithReports, ReportTreeItem } from '@/model/reports/FolderModel';
import { getReportName } from '@/model/reports/getReportName';
import type { ReportModel } from '@/model/reports/ReportModel';
import { SwitchReportScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { getIsReportCanBeUpdate } from '@/report-engine/getIsReportCanBeUpdate';
import { renewReports } from '@/report-engine/loadReports';
import { useSwitchReport } from '@/report-engine/useSwitchReport';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { useCoveredHeight } from '@/ui/hooks/useCoveredHeight';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { createMatcher } from '@/utils/search';
import { DuplicateReportModal } from '../edit-report/DuplicateReportModal';
import { EditReportModal } from '../edit-report/EditReportModal';
import { SwitchReportFolder } from './SwitchReportFolder';
import { SwitchReportTab } from './SwitchReportTab';

/** The height of the "add report" row below the list. */
const CREATE_REPORT_BLOCK_HEIGHT = 70;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { paddingTop: 8, paddingBottom: CREATE_REPORT_BLOCK_HEIGHT },
  spacer: { height: 24 },
  line: { height: 1, margin: 16, backgroundColor: colors.dividers.headerDivider },
  nothing: { paddingHorizontal: 16, lineHeight: 44, color: colors.texts.gray },
  createBlock: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: CREATE_REPORT_BLOCK_HEIGHT,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
}));

function isFolder(item: ReportTreeItem): item is FolderWithReports {
  return !('parent_folder' in item);
}

/** Flattens a tree of reports: each folder is replaced by its reports. */
function collectReportsFromTree(tree: readonly ReportTreeItem[]): ReportModel[] {
  return tree.flatMap((item) => (isFolder(item) ? item.reports : [item]));
}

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
  const coveredHeight = useCoveredHeight();
  const { adaptiveSolutionColor, applicationId, plenxContext, solutionId } = useCurrentSolution();
  useEffect(() => renewReports(solutionId, applicationId), [solutionId, applicationId]);
  useLayoutEffect(closeMenus, []);
  const { isViewOnly } = useWorkspacePermissions();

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
        {query ? <FoundReports query={query} /> : <ReportTrees />}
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

function NoReports() {
  const styles = useStyles();
  const { t } = useTranslation();
  return <MediumFont style={styles.nothing}>{t('reports.no-reports')}</MediumFont>;
}

const ReportTrees = observer(function ReportTrees() {
  const styles = useStyles();
  const { reportListStore } = useStores();
  const { favoriteReports, favoriteReportsTree, privateReportsTree, publicReports, publicReportsTree } =
    reportListStore;
  return (
    <>
      {favoriteReports.length > 0 ? <ReportTree tree={favoriteReportsTree} /> : null}
      {publicReports.length > 0 ? <ReportTree tree={publicReportsTree} /> : <NoReports />}
      <View style={styles.spacer} />
      <ReportTree tree={privateReportsTree} />
    </>
  );
});

const ReportTree = observer(function ReportTree({ tree }: { tree: readonly ReportTreeItem[] }) {
  return (
    <GrowingRows>
      {tree.map((item) =>
        isFolder(item) ? (
          <SwitchReportFolder key={item.id} folder={item}>
            <GrowingRows>
              {item.reports.map((report) => (
                <ReportRow key={report.id} report={report} mode="tree" />
              ))}
            </GrowingRows>
          </SwitchReportFolder>
        ) : (
          <ReportRow key={item.id} report={item} mode="tree" />
        ),
      )}
    </GrowingRows>
  );
});

const FoundReports = observer(function FoundReports({ query }: { query: string }) {
  const styles = useStyles();
  const { reportListStore } = useStores();
  const matches = createMatcher(query);
  const find = (tree: readonly ReportTreeItem[]) =>
    collectReportsFromTree(tree).filter((report) => matches(getReportName(report)));
  const publicMatches = find(reportListStore.publicReportsTree);
  const privateMatches = find(reportListStore.privateReportsTree);
  if (publicMatches.length + privateMatches.length === 0) return <NoReports />;
  return (
    <>
      <GrowingRows>
        {publicMatches.map((report) => (
          <ReportRow key={report.id} report={report} mode="search" />
        ))}
      </GrowingRows>
      {privateMatches.length > 0 ? (
        <Fragment>
          <View style={styles.line} />
          <GrowingRows>
            {privateMatches.map((report) => (
              <ReportRow key={report.id} report={report} mode="search" />
            ))}
          </GrowingRows>
        </Fragment>
      ) : null}
    </>
  );
});

const ReportRow = observer(function ReportRow(props: { report: ReportModel; mode: 'tree' | 'search' }) {
  const { memberStore } = useStores();
  const { permissions, isViewOnly } = useWorkspacePermissions();
  const { switchReport } = useSwitchReport();
  const { currentMemberId, memberRole } = memberStore;
  const canModify =
    !isViewOnly &&
    getIsReportCanBeUpdate(props.report, currentMemberId, memberRole, permissions.canEditReport);
  return <SwitchReportTab {...props} canModify={canModify} onPress={() => void switchReport(props.report)} />;
});
