import type { SolutionModel } from '@/model/solutions/SolutionModel';

/** Filters solutions by name, ignoring case and surrounding spaces. */
export function solutionFilter(solutions: SolutionModel[], query: string): SolutionModel[] {
  const wanted = query.trim().toLocaleLowerCase();
  return solutions.filter((solution) => solution.name.toLocaleLowerCase().includes(wanted));
}
