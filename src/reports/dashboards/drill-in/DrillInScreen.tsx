/*
 * Shows the records of a widget in a full-screen dialog. The route's parameters become the initial
 * solution, application and report of `SolutionContent`, which wraps the header. On leaving, the
 * screen marks the report's id in the dashboard store, so that the dashboard knows which widget to
 * update.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { SolutionContent } from '@/ui/registers/solutionParts';
import { FullScreenDialog } from '@/ui/sheets/FullScreenDialog';
import { DrillInHeader } from './DrillInHeader';

/** The records behind a widget: a report of the widget's application, with the widget's filter. */
export const DrillInScreen = observer(function DrillInScreen() {
  const navigation = useNavigation();
  const { dashboardStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  // One function serves both the dialog's own closing and the header's back button, so both ways
  // out unmount the screen and run the cleanup below.
  const close = () => navigation.goBack();
  // The route may omit `widgetParams`; an empty object then stands in, so the content receives an
  // object in that case too.
  const { reportId, appId, mainSolutionId, widgetName, widgetParams = {} } = useParams('DrillIn');

  // The member may have changed records, and with them the widget's value.
  useEffect(() => () => dashboardStore.setWidgetToUpdateAfterDrillIn(reportId), [dashboardStore, reportId]);

  return (
    <FullScreenDialog testID="drill-in" onClose={close} style={{ paddingBottom: bottom }}>
      <SolutionContent
        initialSolutionId={mainSolutionId}
        initialApplicationId={appId}
        initialReportId={reportId}
        initialReportLoading
        mode="drillIn"
        depth={1}
        widgetParams={widgetParams}
      >
        <DrillInHeader widgetName={widgetName} onBackPress={close} />
      </SolutionContent>
    </FullScreenDialog>
  );
});
