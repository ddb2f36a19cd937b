import { Comparisons } from '@/model/reports/Comparisons';

/** The comparisons of members and linked records with a list of ids; all others compare with a text. */
export const idListComparisons: readonly Comparisons[] = [
  Comparisons.has_any_of,
  Comparisons.has_all_of,
  Comparisons.has_none_of,
  Comparisons.is_exactly,
];
