/*
 * Draws one report row with view icon, name, lock and menu button, and marks the current report.
 * Rights and switching are settled outside: `canModify` and `onPress` come from the list. The menu
 * button hands the report to `reportToEditStore`, whose visibility flag `SwitchReport` resets when
 * it opens.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getReportName } from '@/model/reports/getReportName';
import type { ReportModel } from '@/model/reports/ReportModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { currentState } from '@/ui/buttons/pressedState';
import { Touchable } from '@/ui/buttons/Touchable';
import { MoreIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { solutionTextColor } from '@/ui/theme/readableColor';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { LockButton } from '../header/LockButton';
import { icons } from '../header/reportIcons';

interface Props {
  report: ReportModel;
  /**
   * Controls just the menu button; the row can still be pressed to open the report without it.
   */
  canModify: boolean;
  onPress: () => void;
  /**
   * Affects the indent alone: search results are a flat list, so a report from a folder is not
   * moved in there.
   */
  mode: 'tree' | 'search';
}

/**
 * The active mark is positioned absolutely, so icon and name do not shift when a report becomes
 * current. `minWidth: 0` with `flexShrink` lets a long name be cut instead of pushing the buttons
 * out.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 46, paddingHorizontal: 16 },
  activeMark: { position: 'absolute', left: 0, width: 2, height: 24 },
  report: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 46, minWidth: 0 },
  inFolder: { paddingLeft: 30 },
  label: { flexShrink: 1, color: colors.texts.inputText },
  edit: { height: 44, marginLeft: 16, justifyContent: 'center' },
}));

/** One report; a press opens it. */
export const SwitchReportTab = observer(function SwitchReportTab({
  report,
  canModify,
  onPress,
  mode,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentTheme } = useTheme();
  const { colors } = currentTheme;
  const { reportToEditStore } = useStores();
  const { adaptiveSolutionColor, reportId } = useCurrentSolution();
  const isCurrent = report.id === reportId;
  // Falls back to the grid icon for a `view_mode` without an entry, since rendering an undefined
  // component would throw.
  const Icon = icons[report.view_mode] ?? icons.grid;
  // The row's name in the touch breadcrumbs of error reports.
  const touchLabel = { 'sentry-label': `ReportViewItem: ${report.view_mode}` };

  const openMenu = () => {
    // The report is set before the dialog is shown, so that the dialog does not open with the
    // report chosen before.
    reportToEditStore.setReportToEdit(report);
    reportToEditStore.setEditReportModalVisible(true);
  };
  // The lock and menu buttons are siblings of the main touch area, so pressing them does not open
  // the report as well.
  return (
    <View style={styles.row}>
      {isCurrent ? <View style={[styles.activeMark, { backgroundColor: adaptiveSolutionColor }]} /> : null}
      <Touchable
        testID={`report-${getReportName(report)}`}
        {...currentState(isCurrent)}
        onPress={onPress}
        style={[styles.report, mode === 'tree' && Boolean(report.parent_folder) && styles.inFolder]}
        {...touchLabel}
      >
        <View>
          <Icon fill={isCurrent ? adaptiveSolutionColor : colors.icon.regentGray} />
        </View>
        <MediumFont
          numberOfLines={1}
          style={[
            styles.label,
            isCurrent && { color: solutionTextColor(adaptiveSolutionColor, currentTheme) },
          ]}
        >
          {getReportName(report)}
        </MediumFont>
      </Touchable>
      {report.is_locked ? <LockButton hitSlop={5} /> : null}
      {canModify ? (
        <Touchable
          testID="edit-report-icon"
          accessibilityLabel={`${t('reports.edit.title')}: ${getReportName(report)}`}
          hitSlop={5}
          onPress={openMenu}
          style={styles.edit}
        >
          <MoreIcon size={22} fill={colors.icon.regentGray} />
        </Touchable>
      ) : null}
    </View>
  );
});
