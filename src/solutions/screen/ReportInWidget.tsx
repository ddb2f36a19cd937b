import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SolutionReportView } from '@/ui/registers/solutionParts';
import { useInitModule } from './useInitModule';

/** The records of a dashboard widget; if loading failed, a button to retry. */
export const ReportInWidget = observer(function ReportInWidget() {
  const { hasFailed, retry } = useInitModule();
  if (!hasFailed) return <SolutionReportView />;
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <LoadFailure onRetry={retry} />
    </View>
  );
});
