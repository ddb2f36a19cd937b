import { useNavigation } from '@react-navigation/native';
import type { NestedRouteName, NestedRouteParams, ParamsArgument } from './RouteParams';

interface StackNavigation {
  navigate: <Name extends NestedRouteName>(
    name: Name,
    ...params: ParamsArgument<NestedRouteParams[Name]>
  ) => void;
  goBack: () => void;
  /** Of the navigator that this one lies in. */
  getParent: () => { goBack: () => void };
  setOptions: (options: object) => void;
}

/** Moves between the screens of the navigator that the calling screen belongs to. */
export function useStackNavigation() {
  return useNavigation<StackNavigation>();
}
