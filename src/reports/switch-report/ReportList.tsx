/*
 * Draws the list in the report switcher: without a query the favorite, public and private trees,
 * with one a flat list of matches. Both ways end in `ReportRow`, which works out the edit right
 * and joins the row to `switchReport`. The trees come from `reportListStore`, and the observers
 * draw them again when it changes. Folder rows receive their report rows as children, so
 * `SwitchReportFolder` decides whether these are mounted.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FolderWithReports, ReportTreeItem } from '@/model/reports/FolderModel';
import { getReportName } from '@/model/reports/getReportName';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getIsReportCanBeUpdate } from '@/report-engine/getIsReportCanBeUpdate';
import { useSwitchReport } from '@/report-engine/useSwitchReport';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { createMatcher } from '@/utils/search';
import { SwitchReportFolder } from './SwitchReportFolder';
import { SwitchReportTab } from './SwitchReportTab';

const useStyles = makeStyles(({ colors }) => ({
  spacer: { height: 24 },
  line: { height: 1, margin: 16, backgroundColor: colors.dividers.headerDivider },
  nothing: { paddingHorizontal: 16, lineHeight: 44, color: colors.texts.gray },
}));

function isFolder(item: ReportTreeItem): item is FolderWithReports {
  // Tells the two apart by the presence of the key, not by its value: a report outside a folder
  // must still carry `parent_folder`, even as null, or it would be taken for a folder.
  return !('parent_folder' in item);
}

/** Flattens a tree of reports: each folder is replaced by its reports. */
function collectReportsFromTree(tree: readonly ReportTreeItem[]): ReportModel[] {
  // A folder with reports a and b followed by report c gives a, b, c; an empty folder adds
  // nothing.
  return tree.flatMap((item) => (isFolder(item) ? item.reports : [item]));
}

/** The reports in their folders, or those that a search finds. */
export function ReportList({ query }: { query: string }) {
  // Any non-empty string counts as a search, a single space included.
  return query ? <FoundReports query={query} /> : <ReportTrees />;
}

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
  // Favorites disappear when there are none, while an empty `publicReports` shows the empty text
  // in place of the public tree, folders included. The private tree is drawn regardless.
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
  // Built once per render and used for both trees. Names are compared as `getReportName` returns
  // them, the same text that the row shows.
  const matches = createMatcher(query);
  const find = (tree: readonly ReportTreeItem[]) =>
    collectReportsFromTree(tree).filter((report) => matches(getReportName(report)));
  // The favorites tree is not searched. Reports in collapsed folders are found too, because the
  // trees are read without regard to `folderStore`.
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
        <>
          <View style={styles.line} />
          <GrowingRows>
            {privateMatches.map((report) => (
              <ReportRow key={report.id} report={report} mode="search" />
            ))}
          </GrowingRows>
        </>
      ) : null}
    </>
  );
});

const ReportRow = observer(function ReportRow(props: { report: ReportModel; mode: 'tree' | 'search' }) {
  const { memberStore } = useStores();
  const { permissions, isViewOnly } = useWorkspacePermissions();
  const { switchReport } = useSwitchReport();
  const { currentMemberId, memberRole } = memberStore;
  // View-only rights win over the rest; otherwise the report, the member's id and role and the
  // `canEditReport` permission decide together.
  const canModify =
    !isViewOnly &&
    getIsReportCanBeUpdate(props.report, currentMemberId, memberRole, permissions.canEditReport);
  return <SwitchReportTab {...props} canModify={canModify} onPress={() => void switchReport(props.report)} />;
});
