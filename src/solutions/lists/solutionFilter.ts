import type { SolutionModel } from '@/model/solutions/SolutionModel';

/** The solutions whose name contains the query; case and surrounding spaces do not count. */
export function solutionFilter(solutions: SolutionModel[], query: string): SolutionModel[] {
  const wanted = query.trim().toLocaleLowerCase();
  return solutions.filter((solution) => solution.name.toLocaleLowerCase().includes(wanted));
}
