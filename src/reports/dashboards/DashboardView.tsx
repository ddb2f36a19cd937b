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
  const { mainSolutionId } = useStores().solutionStore;
  // The stores have the tab and widgets of one dashboard at a time: not of one in a solution below this one.
  const isInFront = mainSolutionId === useCurrentSolution().plenxContext.solutionId;
  return isInFront ? <Dashboard /> : null;
});

const Dashboard = observer(function Dashboard() {
  const { dashboardTabsStore, solutionStore } = useStores();
  const { reportId } = useCurrentSolution();
  const tabId = useInitTabId(reportId);
  return (
    <View style={styles.view}>
      <DashboardTabs />
      {solutionStore.isLoading ? (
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
