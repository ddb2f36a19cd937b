import { type RouteProp, useRoute } from '@react-navigation/native';
import type { SolutionViewParams } from '../solutionRoutes';

/** The route of the solution screen. */
export function useSolutionRoute() {
  return useRoute<RouteProp<{ SolutionView: SolutionViewParams }, 'SolutionView'>>();
}
