/**
 * The parameters of every route that can be opened. Declare them next to the screen; no import is
 * needed to use them, so features can open each other's screens:
 *
 *     declare module '@/navigation/RouteParams' {
 *       interface RouteParams {
 *         editRecord: EditRecordRouteParams;
 *         AccountList: undefined; // no parameters
 *       }
 *     }
 */
export interface RouteParams {}

/** The same for the screens of a nested navigator: `useStackNavigation` moves between them. */
export interface NestedRouteParams {}

export type RouteName = keyof RouteParams;
export type NestedRouteName = keyof NestedRouteParams;

type IsOptional<Params> = undefined extends Params ? true : Partial<Params> extends Params ? true : false;

/** The last argument of functions that open a route; optional when no parameter is required. */
export type ParamsArgument<Params> = IsOptional<Params> extends true ? [params?: Params] : [params: Params];

/** The parameters that open a route on one of its nested screens. */
export type NestedScreen<Name extends NestedRouteName> = {
  [Screen in Name]: IsOptional<NestedRouteParams[Screen]> extends true
    ? { screen: Screen; params?: NestedRouteParams[Screen] }
    : { screen: Screen; params: NestedRouteParams[Screen] };
}[Name];
