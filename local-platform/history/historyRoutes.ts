/*
 * Serves the history entries of one target, sorted by their time texts in ascending order.
 */
import type { Router } from '../server/Router.ts';

export function addHistoryRoutes(router: Router) {
  router.get('activity_history/', (request) => {
    const id = request.query.get('target_id') ?? '';
    const entries = request.data.history.group(id);
    return entries.sort((a, b) => a.datetime.localeCompare(b.datetime));
  });
}
