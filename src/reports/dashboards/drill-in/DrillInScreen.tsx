import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useId, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { useSheetFocus } from '@/ui/hooks/useSheetFocus';
import { SolutionContent } from '@/ui/registers/solutionParts';
import { DialogTitleId } from '@/ui/sheets/dialogTitle';
import { DrillInHeader } from './DrillInHeader';

/** The records behind a widget: a report of the widget's application, with the widget's filter. */
export const DrillInScreen = observer(function DrillInScreen() {
  const navigation = useNavigation();
  const { dashboardStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  const dialog = useRef<ComponentRef<typeof View>>(null);
  const titleId = useId();
  const close = () => navigation.goBack();
  useSheetFocus(dialog, close);
  const { reportId, appId, mainSolutionId, widgetName, widgetParams = {} } = useParams('DrillIn');

  // The member may have changed records, and with them the widget's value.
  useEffect(() => () => dashboardStore.setWidgetToUpdateAfterDrillIn(reportId), [dashboardStore, reportId]);

  return (
    <DialogTitleId value={titleId}>
      <View
        ref={dialog}
        testID="drill-in"
        role="dialog"
        aria-modal
        aria-labelledby={titleId}
        tabIndex={-1}
        style={{ flex: 1, paddingBottom: bottom }}
      >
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
      </View>
    </DialogTitleId>
  );
});
