import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ReportOptionsScreens } from '@/navigation/routes';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { ArrowRightIcon, ExportIcon, FavoriteAddIcon, FavoriteRemoveIcon, LockIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { useShare } from '@/ui/records/useShare';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { GlobeIcon } from '../header/reportIcons';
import { OptionsScreen } from './OptionsScreen';
import { useStarReport } from './useStarReport';

const useStyles = makeStyles(({ colors }) => ({
  rows: { padding: 16, gap: 8 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  stateText: { color: colors.texts.gray },
}));

/** The actions for the current report. */
export const PrimaryTabs = observer(function PrimaryTabs() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const navigation = useStackNavigation();
  const { adaptiveSolutionColor, currentReport, plenxContext } = useCurrentSolution();
  const { isStarred, toggleStar } = useStarReport();
  const { shareReport } = useShare();
  const canChangePrivacy = useCanChangePrivacy();
  const { is_private: isPrivate } = currentReport;
  const StarIcon = isStarred ? FavoriteRemoveIcon : FavoriteAddIcon;
  const PrivacyIcon = isPrivate ? LockIcon : GlobeIcon;

  return (
    <OptionsScreen title={t('solutions.edit.report-options')}>
      <View style={styles.rows}>
        <ActionListItem
          testID="star-report"
          item={{
            title: t(isStarred ? 'solutions.edit.remove-from-starred' : 'solutions.edit.add-to-starred'),
            icon: <StarIcon size={22} fill={adaptiveSolutionColor} />,
            onPress: toggleStar,
          }}
        />
        <ActionListItem
          isDisabled={!canChangePrivacy}
          item={{
            title: t('solutions.edit.report-type'),
            icon: <PrivacyIcon fill={adaptiveSolutionColor} />,
            onPress: () => navigation.navigate(ReportOptionsScreens.reportType, { plenxContext }),
          }}
          rightComponent={
            <View style={styles.state}>
              <SmallFont style={styles.stateText}>
                {t(isPrivate ? 'reports.reportType.private' : 'reports.reportType.public')}
              </SmallFont>
              {canChangePrivacy ? <ArrowRightIcon size={7} fill={colors.buttons.close} /> : null}
            </View>
          }
        />
        <ActionListItem
          item={{
            title: t('solutions.edit.share'),
            icon: <ExportIcon size={22} fill={adaptiveSolutionColor} />,
            onPress: () => void shareReport(),
          }}
        />
      </View>
    </OptionsScreen>
  );
});

function useCanChangePrivacy(): boolean {
  const { memberStore } = useStores();
  const { permissions } = useWorkspacePermissions();
  const { is_locked: isLocked, owner } = useCurrentSolution().currentReport;
  const isOwn = Boolean(owner) && owner === memberStore.currentMemberId;
  // Whoever may not add records only has private reports.
  return !isLocked && permissions.canAddRecord && (permissions.canEditReport || isOwn);
}
