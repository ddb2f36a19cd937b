import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { DashboardService } from '@/api/DashboardService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { useLoad } from '@/ui/hooks/useLoad';
import { DEFAULT_INDENT } from './dashboardSizes';
import { Widget } from './Widget';

const styles = StyleSheet.create({
  flow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: DEFAULT_INDENT / 2,
    paddingBottom: DEFAULT_INDENT,
  },
});

/** The widgets of a dashboard. */
export const DashboardView = observer(function DashboardView() {
  const { dashboardStore, dashboardTabsStore } = useStores();
  const { reportId } = useCurrentSolution();
  const tabId = dashboardTabsStore.dashboardTabs(reportId)[0]?.id;
  const { hasFailed, retry } = useLoad(
    `${reportId}/${tabId}`,
    () => DashboardService.getDashboardWidgets(reportId, tabId),
    dashboardStore.setWidgets,
  );
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  return (
    <ScrollView testID="dashboard-list-container" contentContainerStyle={styles.flow}>
      {dashboardStore.visibleWidgets.map((widget) => (
        <Widget key={widget.id} widget={widget} />
      ))}
    </ScrollView>
  );
});
