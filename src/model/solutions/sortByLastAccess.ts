import { filterMap } from '@/utils/lists';
import { sortBy } from '@/utils/sortBy';
import type { SolutionModel } from './SolutionModel';

/** The ids of solutions that are not in the trash, most recently opened first; those never opened come before them. */
export function sortByLastAccess(solutions: readonly SolutionModel[], ids: readonly string[]): string[] {
  const solutionsById = new Map(solutions.map((solution) => [solution.id, solution]));
  const held = filterMap(ids, (id) => solutionsById.get(id)).filter((solution) => !solution.delete_date);
  return sortBy(held, ({ last_access: lastAccess }) => {
    const time = lastAccess ? Date.parse(lastAccess) : Number.NaN;
    return Number.isNaN(time) ? undefined : time;
  })
    .reverse()
    .map((solution) => solution.id);
}
