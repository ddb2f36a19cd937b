import { StackActions, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { SolutionScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SolutionReportView } from '@/ui/registers/solutionParts';
import { useSolutionRoute } from './useSolutionRoute';

/** The current report; if loading failed, a button to retry. */
export const ReportOnScreen = observer(function ReportOnScreen() {
  const { solutionStore } = useStores();
  const { params } = useSolutionRoute();
  const navigation = useNavigation();
  if (!solutionStore.hasFailedToLoad) return <SolutionReportView />;
  // A new screen opens with the last used table and report, which are those that failed.
  const openAgain = () => navigation.dispatch(StackActions.replace(SolutionScreens.solutionView, params));
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <LoadFailure onRetry={openAgain} />
    </View>
  );
});
