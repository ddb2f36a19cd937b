import { useRoute } from '@react-navigation/native';
import type { NestedRouteName, NestedRouteParams, RouteName, RouteParams } from './RouteParams';

/** A nested screen may have the name of the route that its navigator belongs to. */
export type ParamsOf<Name> = Name extends NestedRouteName
  ? NestedRouteParams[Name]
  : Name extends RouteName
    ? RouteParams[Name]
    : never;

const none = Object.freeze({});

/** The parameters of the component's own route. Pass several names if the component is used in several routes. */
export function useParams<Name extends RouteName | NestedRouteName>(
  ..._names: [Name, ...Name[]]
): NonNullable<ParamsOf<Name>> {
  return (useRoute().params ?? none) as NonNullable<ParamsOf<Name>>;
}
