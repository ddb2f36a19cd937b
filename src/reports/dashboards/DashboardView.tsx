import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { DashboardList } from './DashboardList';
import { DashboardSkeleton } from './DashboardSkeleton';
import { DashboardTabs } from './tabs/DashboardTabs';
import { useInitTabId } from './tabs/useInitTabId';
import { useLoadWidgets } from './useLoadWidgets';

const styles = StyleSheet.create({
  view: { flex: 1, minHeight: 0 },
  failure: { flex: 1, justifyContent: 'center' },
});

/** A report that is shown as a dashboard: its tabs, and the widgets of the current one. */
export const DashboardView = observer(function DashboardView() {
  const { dashboardTabsStore, solutionStore } = useStores();
  const { plenxContext, reportId } = useCurrentSolution();
  const tabId = useInitTabId(reportId);
  // The store has the widgets of one dashboard at a time: not of one in a solution below this one.
  const isInFront = solutionStore.mainSolutionId === plenxContext.solutionId;
  const isLoading = solutionStore.isLoading || !isInFront;
  return (
    <View style={styles.view}>
      <DashboardTabs />
      {isLoading ? (
        <DashboardSkeleton shouldDisplayTabs={dashboardTabsStore.enabled(reportId)} />
      ) : (
        <DashboardBody key={`${reportId}/${tabId}`} reportId={reportId} tabId={tabId} />
      )}
    </View>
  );
});

interface BodyProps {
  reportId: string;
  tabId: string | null;
}

const DashboardBody = observer(function DashboardBody({ reportId, tabId }: BodyProps) {
  const { dashboardFooterStore, dashboardStore } = useStores();
  const { isLoading, hasFailed, retry } = useLoadWidgets(reportId, tabId);
  if (isLoading) return <DashboardSkeleton />;
  if (hasFailed) {
    return (
      <View style={styles.failure}>
        <LoadFailure onRetry={retry} />
      </View>
    );
  }
  return (
    <DashboardList
      widgets={dashboardStore.visibleWidgets}
      isFooterEnabled={dashboardFooterStore.isEnabled(reportId)}
    />
  );
});
