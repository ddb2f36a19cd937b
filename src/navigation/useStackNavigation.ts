import { useNavigation } from '@react-navigation/native';
import type { NestedRouteName, NestedRouteParams, ParamsArgument } from './RouteParams';

interface StackNavigation {
  navigate: <Name extends NestedRouteName>(
    name: Name,
    ...params: ParamsArgument<NestedRouteParams[Name]>
  ) => void;
  goBack: () => void;
  /** The parent navigator. */
  getParent: () => { goBack: () => void };
  setOptions: (options: object) => void;
}

/** Moves between the screens of the component's own (nested) navigator. */
export function useStackNavigation() {
  return useNavigation<StackNavigation>();
}
