import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { linkingType } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { EmptyListPlaceholder } from '@/ui/feedback/EmptyListPlaceholder';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { LoadingSpinner } from '@/ui/feedback/LoadingSpinner';
import { Illustration } from '@/ui/icons/illustrations';
import { OnboardingModal } from '@/ui/sheets/OnboardingModal';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { TopBar } from '../TopBar';
import { useLeaveDeletedTable } from '../useLeaveDeletedTable';
import { ActivityControlPanel } from './ActivityControlPanel';
import { History } from './History';
import { useActivityHistory } from './useActivityHistory';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  loader: { marginTop: 48 },
}));

/** What was changed in the open record, by whom and when. */
export const ActivityHistoryModal = observer(function ActivityHistoryModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  useLeaveDeletedTable();
  return (
    <View style={styles.screen}>
      <TopBar title={t('activity-history.activity-title')} />
      <RecordHistory />
      <OnboardingModal
        modalType={OnboardingModalTypes.ActivityHistory}
        title={t('activity-history.onboarding-title')}
        subtitle={t('activity-history.onboarding-subtitle')}
      />
    </View>
  );
});

const RecordHistory = observer(function RecordHistory() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentRecord } = useRecordModalData();
  const isViewOnly = useIsViewOnly();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { filterByUser } = useStores().activityHistoryStore;
  const { entries, isEmpty, isLoading, hasFailed, retry } = useActivityHistory(
    isViewOnly ? undefined : currentRecord?.id,
  );
  if (!isEmpty) {
    return (
      <>
        <ActivityControlPanel lastActivity={entries[0]?.datetime} />
        {/* The entries of another member begin at the top. */}
        <History key={filterByUser} entries={entries} />
      </>
    );
  }
  if (isLoading) return <LoadingSpinner color={adaptiveSolutionColor} style={styles.loader} />;
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  return (
    <EmptyListPlaceholder
      withPadding
      image={<Illustration sign="comment" />}
      title={t('activity-history.empty-title')}
      subtitle={t('activity-history.empty-message')}
      learnMoreLink={linkingType.helpActivityHistory}
    />
  );
});
