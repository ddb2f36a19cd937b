/**
 * The parameters of every route that can be opened. Whoever owns a screen declares them beside it; no import is
 * needed to use them, so features can open each other's screens:
 *
 *     declare module '@/navigation/RouteParams' {
 *       interface RouteParams {
 *         editRecord: EditRecordRouteParams;
 *         AccountList: undefined; // takes none
 *       }
 *     }
 */
export interface RouteParams {}

/** The same for the screens of a navigator inside a route: `useStackNavigation` moves between them. */
export interface NestedRouteParams {}

export type RouteName = keyof RouteParams;
export type NestedRouteName = keyof NestedRouteParams;

type IsOptional<Params> = undefined extends Params ? true : Partial<Params> extends Params ? true : false;

/** The last argument of whatever opens a route: it may be left out when no parameter is required. */
export type ParamsArgument<Params> = IsOptional<Params> extends true ? [params?: Params] : [params: Params];

/** What opens a route on one of the screens of its own navigator. */
export type NestedScreen<Name extends NestedRouteName> = {
  [Screen in Name]: IsOptional<NestedRouteParams[Screen]> extends true
    ? { screen: Screen; params?: NestedRouteParams[Screen] }
    : { screen: Screen; params: NestedRouteParams[Screen] };
}[Name];
