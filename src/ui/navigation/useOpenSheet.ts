import { useCallback } from 'react';
import { navigate, push } from '@/navigation/navigationRef';
import type { ParamsArgument, RouteName, RouteParams } from '@/navigation/RouteParams';
import { type SheetParams, useSolutionIdContext } from '@/stores/SolutionIdContext';
import type { NavigationMethod } from './navigateEditRecord';

/** The routes that work on the solution of whoever opens them. */
type SheetName = {
  [Name in RouteName]: RouteParams[Name] extends SheetParams ? Name : never;
}[RouteName];

type OwnParams<Params extends SheetParams> = Omit<Params, 'plenxContext'> & Partial<SheetParams>;

/**
 * Opens a sheet that works on the solution, application and report of the calling component. Sheets lie outside
 * the solution screen, so the context travels as a parameter; pass `plenxContext` only to change it.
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
