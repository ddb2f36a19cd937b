import { notFound } from '../server/HttpError.ts';
import type { Router } from '../server/Router.ts';
import { visibleApplication } from '../solutions/access.ts';

export function addHistoryRoutes(router: Router) {
  router.get('activity_history/', (request) => {
    const id = request.query.get('target_id') ?? '';
    const record = request.data.records.get(id) ?? notFound();
    visibleApplication(request, record.application_id);
    const entries = request.data.history.group(id);
    return entries.sort((a, b) => a.datetime.localeCompare(b.datetime));
  });
}
