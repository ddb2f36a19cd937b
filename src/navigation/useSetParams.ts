import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { NestedRouteName, RouteName } from './RouteParams';
import type { ParamsOf } from './useParams';

/** Changes some parameters of the component's own route; those set to undefined are removed. */
export function useSetParams<Name extends RouteName | NestedRouteName>(
  ..._names: [Name, ...Name[]]
): (changes: Partial<ParamsOf<Name>>) => void {
  const navigation = useNavigation();
  return useCallback((changes) => navigation.setParams(changes as never), [navigation]);
}
