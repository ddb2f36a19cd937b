import { solutionOf } from '../access/requestedEntities.ts';
import type { Router } from '../server/Router.ts';

export function addTagRoutes(router: Router) {
  router.get('tags/', (request) => {
    const { access, data } = request;
    const solution = solutionOf(request, request.query.get('solution'));
    const uses = new Map<string, string[]>();
    for (const application of data.applications.group(solution.id)) {
      const slugs = application.structure
        .filter((field) => field.field_type === 'tagsfield')
        .map((field) => field.slug);
      for (const record of slugs.length > 0 ? access.recordsOf(application) : []) {
        for (const id of slugs.flatMap((slug) => (record[slug] as string[] | null) ?? [])) {
          uses.set(id, [...(uses.get(id) ?? []), record.id]);
        }
      }
    }
    const offered = data.solutions
      .group(solution.account)
      .flatMap(({ id }) => data.tags.group(id).filter((tag) => id === solution.id || tag.is_shared));
    return offered.map(({ id, label, is_shared: isShared }) => {
      const records = uses.get(id) ?? [];
      return request.project({ id, label, solution: isShared ? '' : solution.id, records });
    });
  });
}
