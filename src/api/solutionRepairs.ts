/*
 * Builds the repairs of a solution from one schema per key, where orElse names the substitute for
 * a part that does not fit; the loose objects keep keys that are not listed.
 */
import * as v from 'valibot';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairs, Id, ifValid, Label, Name, orElse, validItems } from './repairs';

const entries = orElse(validItems(v.looseObject({ entity: v.string(), access: ifValid(Name) })), []);

/** Of a solution or a table. */
export const Permissions = v.looseObject({
  owners: orElse(validItems(v.string()), []),
  members: entries,
  teams: entries,
});

/**
 * nonEmpty makes '' invalid as a logo_color, so the default replaces it, while '' is a valid
 * string for logo_icon and stays.
 */
export const solutionEntries = {
  id: Id,
  name: Label,
  logo_color: orElse(v.pipe(v.string(), v.nonEmpty()), defaultSolution.logo_color),
  logo_icon: orElse(v.string(), defaultSolution.logo_icon),
  members_count: ifValid(v.number()),
  permissions: orElse(Permissions, { owners: [], members: [], teams: [] }),
};

export const solutionRepairs = createRepairs<SolutionModel>(
  v.looseObject(solutionEntries),
  DataValidationScope.Solution,
);
