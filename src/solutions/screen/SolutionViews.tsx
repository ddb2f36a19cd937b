import { View } from 'react-native';
import { SolutionContent } from './SolutionContent';
import { useSolutionRoute } from './useSolutionRoute';

/** The screen of an open solution. */
export function SolutionViews() {
  const { mainSolutionId } = useSolutionRoute().params;
  return (
    <View style={{ flex: 1 }}>
      <SolutionContent
        initialSolutionId={mainSolutionId}
        initialApplicationId=""
        initialReportId=""
        initialReportLoading
        mode="screen"
        depth={0}
      />
    </View>
  );
}
