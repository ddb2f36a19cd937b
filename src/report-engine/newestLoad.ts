const loads = new Map<string, number>();

/** The place of loads that decide which report the solution screen shows. */
export const REPORT_ON_SCREEN = 'report on screen';

/** The place of loads that decide which application it shows. */
export const SOLUTION_SCREEN = 'solution screen';

/** Tells later whether no other load has been started in that place since now. */
export function watchLoads(place: string): () => boolean {
  const number = loads.get(place);
  return () => loads.get(place) === number;
}

/**
 * Starts a load that takes the place of the earlier ones: of two reports opened in quick succession the
 * slow answer for the first must not replace the records of the second. Tells later whether it is still
 * the newest, and only then may it write.
 */
export function startLoad(place: string): () => boolean {
  loads.set(place, (loads.get(place) ?? 0) + 1);
  return watchLoads(place);
}

/** Widgets load side by side, the reports of the solution screen one in place of the other. */
export function getRecordsPlace(reportId: string, isWidget: boolean): string {
  return isWidget ? `records of ${reportId}` : 'records on screen';
}
