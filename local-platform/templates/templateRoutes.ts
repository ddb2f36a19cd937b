import { notFound } from '../server/HttpError.ts';
import type { Router } from '../server/Router.ts';
import { copySolution } from '../solutions/copySolution.ts';
import { publishNewSolution } from '../solutions/publishSolution.ts';

export function addTemplateRoutes(router: Router) {
  router.get(
    'solutiontemplates/',
    (request) =>
      request.user &&
      request.data.templates
        .all()
        .map((template) => ({ ...request.data.solutions.get(template.solution), ...template })),
  );
  router.get('solutioncategories/', (request) => request.user && request.data.templateCategories.all());
  router.get('solutioncategorygroups/', (request) => request.user && request.data.templateGroups.all());

  router.post('solutiontemplates/:template/install/', (request) => {
    const { data, actor } = request;
    const template = data.templates.get(request.params.template) ?? notFound();
    const source = data.solutions.get(template.solution) ?? notFound();
    const { solution, applications } = copySolution(actor, source, {
      name: template.name,
      withRecords: true,
    });
    publishNewSolution(actor, solution);
    return { solution: { ...solution, applications } };
  });
}
