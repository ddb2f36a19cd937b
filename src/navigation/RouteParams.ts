/**
 * The parameters of each route. A feature adds those of its screens where it declares the screen:
 *
 *     declare module '@/navigation/RouteParams' {
 *       interface RouteParams { editRecord: EditRecordRouteParams }
 *     }
 */
export interface RouteParams {}

export type ParamsOf<Name extends string> = Name extends keyof RouteParams ? RouteParams[Name] : object;
