import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { createMatcher } from '@/utils/search';

/** Filters solutions by name, as every list is searched. */
export function solutionFilter(solutions: SolutionModel[], query: string): SolutionModel[] {
  const matches = createMatcher(query);
  return solutions.filter(({ name }) => matches(name));
}
