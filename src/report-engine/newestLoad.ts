import { ofWorkspace } from '@/utils/ofWorkspace';

const loads = new Map<string, number>();
// What is still loading when the member leaves the workspace must not arrive in the next one.
ofWorkspace({ clear: () => [...loads.keys()].forEach(startLoad) });

/** The key of loads that determine the report on the solution screen. */
export const REPORT_ON_SCREEN = 'report on screen';

/** The key of loads that determine the application on the solution screen. */
export const SOLUTION_SCREEN = 'solution screen';

/** Returns a function that tells whether no newer load with that key has started since. */
export function watchLoads(place: string): () => boolean {
  const number = loads.get(place);
  return () => loads.get(place) === number;
}

/**
 * Starts a load that supersedes earlier ones with the same key, to avoid a race: when two reports are opened
 * quickly, a late response for the first must not replace the records of the second. Returns a function that
 * tells whether the load is still the latest; only then may it write to the stores.
 */
export function startLoad(place: string): () => boolean {
  loads.set(place, (loads.get(place) ?? 0) + 1);
  return watchLoads(place);
}

/** Widgets load in parallel; on the solution screen, a new report supersedes the previous one. */
export function getRecordsPlace(reportId: string, isWidget: boolean): string {
  return isWidget ? `records of ${reportId}` : 'records on screen';
}
