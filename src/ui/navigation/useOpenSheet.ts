import { useCallback } from 'react';
import { navigate, push } from '@/navigation/navigationRef';
import type { ParamsArgument, RouteName, RouteParams } from '@/navigation/RouteParams';
import { type SheetParams, useSolutionIdContext } from '@/stores/SolutionIdContext';
import type { NavigationMethod } from './navigateEditRecord';

/** The routes that need the caller's solution context. */
type SheetName = {
  [Name in RouteName]: RouteParams[Name] extends SheetParams ? Name : never;
}[RouteName];

type OwnParams<Params extends SheetParams> = Omit<Params, 'plenxContext'> & Partial<SheetParams>;

/**
 * Opens a sheet with the solution, application and report of the calling component. Sheets are outside the
 * solution screen's provider, so the context is passed as a route parameter; pass `plenxContext` only to
 * override it.
 */
export function useOpenSheet(method: NavigationMethod = 'navigate') {
  const plenxContext = useSolutionIdContext();
  return useCallback(
    <Name extends SheetName>(name: Name, ...params: ParamsArgument<OwnParams<RouteParams[Name]>>) => {
      const open = method === 'push' ? push : navigate;
      open<RouteName>(name, { plenxContext, ...params[0] } as unknown as RouteParams[Name]);
    },
    [plenxContext, method],
  );
}
