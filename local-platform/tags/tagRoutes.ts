import type { Router } from '../server/Router.ts';
import { visibleSolution } from '../solutions/access.ts';

export function addTagRoutes(router: Router) {
  router.get('tags/', (request) => {
    const { data } = request;
    const solution = visibleSolution(request, request.query.get('solution'));
    const uses = new Map<string, string[]>();
    for (const application of data.applications.group(solution.id)) {
      const slugs = application.structure
        .filter((field) => field.field_type === 'tagsfield')
        .map((field) => field.slug);
      for (const record of slugs.length > 0 ? data.records.group(application.id) : []) {
        for (const id of slugs.flatMap((slug) => (record[slug] as string[] | null) ?? [])) {
          uses.set(id, [...(uses.get(id) ?? []), record.id]);
        }
      }
    }
    return data.tags
      .group(solution.id)
      .map((tag) => request.project({ ...tag, records: uses.get(tag.id) ?? [] }));
  });
}
