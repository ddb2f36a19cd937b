/*
 * Draws a folder's header row with its icon, label and arrow, and below it the report rows passed
 * as `children`. Whether it is open is kept by id in `folderStore`, not in the component, so it
 * survives when a search replaces the trees. A press on the row toggles that entry; the separate
 * plus button opens the create screen with the folder's id. An open folder without reports shows a
 * short text.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FolderModel, FolderWithReports } from '@/model/reports/FolderModel';
import { SwitchReportScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon, ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import {
  ClosedFolderIcon,
  OpenFavoriteFolderIcon,
  OpenFolderIcon,
  OpenPrivateFolderIcon,
  type ReportIcon,
} from '../header/reportIcons';

interface Props {
  folder: FolderWithReports;
  /** The rows of the folder's reports. */
  children: ReactNode;
}

const openIcons: Record<FolderModel['type'], ReportIcon> = {
  public: OpenFolderIcon,
  private: OpenPrivateFolderIcon,
  favorite: OpenFavoriteFolderIcon,
};

/**
 * The closed mark turns the down arrow by -90 degrees to point right. The empty text starts at 46,
 * in line with report rows in a folder, which have 16 from the row plus 30 from `inFolder`.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 46, paddingHorizontal: 16 },
  folder: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 46, minWidth: 0 },
  label: { flexShrink: 1, color: colors.texts.inputText },
  closedMark: { transform: [{ rotate: '-90deg' }] },
  add: { height: 44, marginLeft: 16, justifyContent: 'center' },
  nothing: { paddingLeft: 46, lineHeight: 44, color: colors.texts.gray },
}));

/** A folder of reports; a press expands or collapses it. */
export const SwitchReportFolder = observer(function SwitchReportFolder({ folder, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const navigation = useStackNavigation();
  const { folderStore } = useStores();
  const { plenxContext, adaptiveSolutionColor } = useCurrentSolution();
  const { isGuest, isViewOnly, permissions } = useWorkspacePermissions();

  const isOpen = folderStore.selectedFolderIds.includes(folder.id);
  // The folder type shows in the icon just while the folder is open; closed ones share one icon.
  const Icon = isOpen ? openIcons[folder.type] : ClosedFolderIcon;
  // Everybody may have private reports.
  const isAllowed = permissions.canAddRecord || folder.type === 'private';
  // A public folder needs `canAddRecord`, a private one does not, and a favorite one gets no
  // button. The view-only state then blocks members but not guests: a view-only guest still sees
  // the button in a private folder.
  const canAddReport = folder.type !== 'favorite' && isAllowed && (isGuest || !isViewOnly);
  // The row's name in the touch breadcrumbs of error reports.
  const label = folder.type === 'public' ? folder.label : t(`reports.${folder.type}`);
  // The text is the same for the three folder types and leaves out the folder's name.
  const touchLabel = { 'sentry-label': 'ReportViewItem: folder' };

  const toggle = () => {
    // Must come before the toggle, because it animates the next layout change; called afterwards
    // it could miss this one.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    folderStore.toggleFolder(folder.id);
  };
  // Collapsing unmounts the report rows instead of hiding them.
  return (
    <>
      <View style={styles.row}>
        <Touchable
          testID={`folder-${label}`}
          aria-expanded={isOpen}
          onPress={toggle}
          style={styles.folder}
          {...touchLabel}
        >
          <View>
            <Icon fill={colors.icon.regentGray} />
          </View>
          <MediumFont numberOfLines={1} style={styles.label}>
            {label}
          </MediumFont>
          <View style={isOpen ? null : styles.closedMark}>
            <ArrowDownSmallIcon fill={colors.icon.regentGray} />
          </View>
        </Touchable>
        {canAddReport ? (
          <Touchable
            testID={`add-report-${label}`}
            accessibilityLabel={`${t('reports.create-new')}: ${label}`}
            hitSlop={5}
            onPress={() =>
              navigation.navigate(SwitchReportScreens.createReport, { folderId: folder.id, plenxContext })
            }
            style={styles.add}
          >
            <AddIcon size={18} fill={adaptiveSolutionColor} />
          </Touchable>
        ) : null}
      </View>
      {isOpen ? children : null}
      {isOpen && folder.reports.length === 0 ? (
        <MediumFont style={styles.nothing}>{t('reports.no-reports')}</MediumFont>
      ) : null}
    </>
  );
});
