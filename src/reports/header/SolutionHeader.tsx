/*
 * Draws the bar of the open table in one of three states: a skeleton while the solution store is
 * loading, an empty row while the current report belongs to another table, and otherwise the
 * report's name with its buttons. On tablets the view settings move from a button in the row to
 * the pill toolbar below it; a dashboard has neither. The buttons declared here save no setting
 * themselves but open sheets, and the one with the name first stores which folders are selected.
 * Mounting the bar also starts the live subscriptions of the table.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getReportName } from '@/model/reports/getReportName';
import { FAVORITE_FOLDER_ID, PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import { ReportView } from '@/model/reports/ReportView';
import { CalendarScreen, ModalScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { ArrowDownSmallIcon, MoreVerticalIcon, Sliders } from '@/ui/icons/icons';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { LockButton } from './LockButton';
import { RecordListIcon } from './reportIcons';
import { SolutionHeaderSkeleton } from './SolutionHeaderSkeleton';
import { TabletHeader } from './TabletHeader';
import { useReportChannels } from './useReportChannels';

/**
 * The shrink values and the minWidth of 0 let a long report name give way: it is cut to one line
 * instead of pushing the buttons at its right out of the row.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  header: {
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24, height: 44, paddingHorizontal: 16 },
  report: { flex: 1, flexDirection: 'row', alignItems: 'center', minWidth: 0 },
  reportButton: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, flexShrink: 1 },
  label: { flexShrink: 1, fontWeight: '600', color: colors.texts.inputText },
}));

const styles = StyleSheet.create({ icon: { height: 32, justifyContent: 'center' } });
/**
 * Enlarges the touch area without changing the layout. An icon box is 32 high, so 6 above and 6
 * below make 44, the height of the row. At the sides, two neighbours reach 10 + 10 = 20 into a gap
 * of 24 and do not overlap.
 */
const wideTouch = { left: 10, right: 10, top: 6, bottom: 6 };

/** The bar above the records: the current report's name, and the buttons to change the report. */
export const SolutionHeader = observer(function SolutionHeader() {
  const themed = useStyles();
  const isTablet = useIsTablet();
  const { reportStore, solutionStore } = useStores();
  const { applicationId, currentReport, reportId } = useCurrentSolution();
  // Called before the states are told apart, so the subscriptions also run while the skeleton or
  // the empty row is shown.
  useReportChannels();
  // The view kind is asked of the store by report id, as in TabletHeader, so that the row and the
  // toolbar agree on the kind.
  const view = reportStore.getReportView(reportId);
  const isDashboard = view === ReportView.dashboard;
  // When a table could not be loaded, the report is still that of the previous table: it must not get this one's fields.
  const isOfTable = currentReport.application === applicationId;

  return (
    <View style={themed.header}>
      {solutionStore.isLoading ? (
        <SolutionHeaderSkeleton />
      ) : !isOfTable ? (
        <View style={themed.row} />
      ) : (
        <>
          <View style={themed.row}>
            <ReportButton />
            {view === ReportView.calendar || view === ReportView.map ? (
              <RecordListButton view={view} />
            ) : null}
            {isTablet || isDashboard ? null : <SettingsMenuButton />}
            <ReportMenuButton />
          </View>
          {isTablet && !isDashboard ? <TabletHeader /> : null}
        </>
      )}
    </View>
  );
});

/**
 * The lock of a locked report stands beside the touchable name, not inside it, so a press on the
 * lock is not a press on the picker.
 */
const ReportButton = observer(function ReportButton() {
  const themed = useStyles();
  const { folderStore, reportListStore } = useStores();
  const { currentReport } = useCurrentSolution();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  const { id, label, is_private: isPrivate, is_locked: isLocked, parent_folder: folder } = currentReport;

  // Selects the folders before the sheet opens, so that they are already in the store when the
  // picker appears. A private favourite selects the private and the favourite folder; a shared
  // report in folder "f1" that is no favourite selects only "f1"; a shared one without folder or
  // star selects none.
  const openReportPicker = () => {
    const isFavorite = reportListStore.favoriteReports.some((report) => report.id === id);
    // Being private wins over parent_folder: the folder of a private report is not selected.
    const folders = [isPrivate ? PRIVATE_FOLDER_ID : folder, isFavorite ? FAVORITE_FOLDER_ID : null];
    // Dropping the missing ids is what makes the cast to string[] hold.
    folderStore.setSelectedFolders(
      folders.filter((folderId) => folderId != null && folderId !== '') as string[],
    );
    openSheet(ModalScreens.switchReport);
  };
  return (
    <View style={themed.report}>
      <Touchable testID="grid-report-dropdown" onPress={openReportPicker} style={themed.reportButton}>
        <MediumFont
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          testID={`report-header-title${label}`}
          numberOfLines={1}
          style={themed.label}
        >
          {getReportName(currentReport)}
        </MediumFont>
        {/* Without this view, the icon would shrink to make room for the text. */}
        <View>
          <ArrowDownSmallIcon fill={solutionTextColor} />
        </View>
      </Touchable>
      {isLocked ? <LockButton hitSlop={wideTouch} /> : null}
    </View>
  );
});

/**
 * SolutionHeader renders this for the calendar and the map only, so whatever is not the calendar
 * takes the map's route. Another kind needs its own route here before it is let in there, or its
 * button would open the map.
 */
const RecordListButton = observer(function RecordListButton({ view }: { view: ReportView }) {
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  const route = view === ReportView.calendar ? CalendarScreen.recordListing : ModalScreens.mapNavigator;
  return (
    <Touchable
      testID="header-report-listing"
      accessibilityLabel={t('accessibility.record-list')}
      hitSlop={wideTouch}
      onPress={() => openSheet(route)}
      style={styles.icon}
    >
      <RecordListIcon size={20} fill={solutionTextColor} />
    </Touchable>
  );
});

interface SettingsMenuButtonProps {
  /** Whether the settings include the view kind. */
  shouldAllowViewChanges?: boolean;
  /**
   * The solution's adaptive text colour is used when this is omitted.
   */
  color?: string;
}

/** Opens the report's view settings. */
export const SettingsMenuButton = observer(function SettingsMenuButton({
  shouldAllowViewChanges = true,
  color,
}: SettingsMenuButtonProps) {
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  return (
    <Touchable
      testID="header-settings-button"
      accessibilityLabel={t('modals.report-settings')}
      hitSlop={wideTouch}
      onPress={() => openSheet(ModalScreens.reportSettings, { shouldAllowViewChanges })}
      style={styles.icon}
    >
      <Sliders size={22} fill={color ?? solutionTextColor} />
    </Touchable>
  );
});

/** Opens the report's options. */
const ReportMenuButton = observer(function ReportMenuButton() {
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  // For view-only members the button keeps its place in the row, but is dimmed and does not react.
  const isViewOnly = useIsViewOnly();
  return (
    <Touchable
      testID="header-menu-button"
      accessibilityLabel={t('solutions.edit.report-options')}
      disabled={isViewOnly}
      hitSlop={wideTouch}
      onPress={() => openSheet(ModalScreens.reportMenu)}
      style={[styles.icon, isViewOnly && { opacity: 0.5 }]}
    >
      <MoreVerticalIcon size={22} fill={solutionTextColor} />
    </Touchable>
  );
});
