/*
 * Decides whether a member can be chosen in a member field that is restricted by conditions.
 * `isOfferedByField` lets everyone through when the filter is off or has no conditions. Otherwise
 * it converts the member and passes it to `filterMemberByFieldSettings`, which picks a test by the
 * field of each condition and combines the results by the operator. Company name, role and type
 * share the tests for optional text, while departments, languages and teams have their own rules
 * for names and empty values. A field or comparison that is not known here fails its condition.
 */
import { includeEqualLowerCase, includeEquivalent } from '@/utils/includeEquivalent';
import { isEqual, hasAllOf, hasAnyOf } from '@/utils/lists';
import { lookUp } from '@/utils/lookUp';
import type { FieldModel } from '../fields/FieldModel';
import { shownDepartment } from '../people/departments';
import type { MemberModel } from '../people/MemberModel';
import type { TeamModel } from '../people/TeamModel';
import { Comparisons } from './Comparisons';
import { Operator } from './Operator';

/** The member's role and type, to which conditions are compared. */
export interface MemberResponse {
  id: string;
  email: string;
  status: MemberModel['status'];
  role: number;
  type: number;
}

/**
 * Role "2" becomes the number 2 here and the text "2" again when a condition is tested. Only the
 * first email address is kept, or empty text if there is none.
 */
export function convertMemberRecordToMemberResponse(member: MemberModel): MemberResponse {
  return {
    id: member.id,
    email: member.email?.[0] ?? '',
    status: member.status,
    role: Number(member.role),
    type: Number(member.type),
  };
}

/**
 * The value of a condition can be a number or missing, so it is turned into text first, with null
 * and undefined as empty text.
 */
const isSameText = (a: string, b: unknown) => includeEqualLowerCase(a, String(b ?? ''));
/**
 * Anything but a list counts as an empty list, so "is any of" then fails and "is none of" holds.
 * Entries become text because the values they are compared to are text.
 */
const toList = (value: unknown) => (Array.isArray(value) ? value.map(String) : []);

type Test<Held> = (held: Held, value: unknown) => boolean;
/**
 * Partial, because each kind of field supports only some comparisons. The callers treat one
 * without a test as not met.
 */
type Tests<Held> = Partial<Record<string, Test<Held>>>;

const textTests: Tests<string> = {
  [Comparisons.is]: isSameText,
  [Comparisons.is_not]: (text, value) => !isSameText(text, value),
  [Comparisons.is_contains]: (text, value) => includeEquivalent(text, value),
  [Comparisons.is_not_contains]: (text, value) => !includeEquivalent(text, value),
};

const choiceTests: Tests<string> = {
  [Comparisons.is]: isSameText,
  [Comparisons.is_not]: (text, value) => !isSameText(text, value),
  // Lists are compared exactly, unlike "is": for the language "en", "is EN" holds, but "is any of"
  // with ["EN"] does not.
  [Comparisons.is_any_of]: (text, value) => toList(value).includes(text),
  [Comparisons.is_none_of]: (text, value) => !toList(value).includes(text),
};

/** True when the condition has no value or the text is empty, except for "is empty" and "is not empty". */
function testOptionalText(tests: Tests<string>, text: string, comparison: string, value: unknown): boolean {
  if (comparison === Comparisons.is_empty) return !text;
  if (comparison === Comparisons.is_not_empty) return Boolean(text);
  const test = lookUp(tests, comparison);
  // This comes before the check for a missing value, so an unsupported comparison fails even when
  // the condition has no value.
  if (!test) return false;
  // Zero and an empty list do count as values: "is any of" with an empty list fails for any text
  // that is not empty.
  const isMissing = value === undefined || value === null || value === '';
  return isMissing || !text || test(text, value);
}

/** Departments are stored in English, and members know them by the names in their own language. */
function testDepartment(stored: string, comparison: string, value: unknown): boolean {
  const holds = (name: string) => testOptionalText(textTests, name, comparison, value);
  const names = [stored, shownDepartment(stored)];
  const isNegated = comparison === Comparisons.is_not || comparison === Comparisons.is_not_contains;
  // With `some`, a German member of "Sales" would meet "is not Sales", because the shown name
  // "Vertrieb" differs. A negated comparison must therefore hold for both names.
  return isNegated ? names.every(holds) : names.some(holds);
}

function testLanguage(language: string, comparison: string, value: unknown): boolean {
  if (comparison === Comparisons.is_empty) return !language;
  if (comparison === Comparisons.is_not_empty) return Boolean(language);
  // Unlike the optional texts, a member without a language meets no comparison but "is empty", not
  // even "is none of".
  return Boolean(language) && (lookUp(choiceTests, comparison)?.(language, value) ?? false);
}

function testTeams(
  ids: string[] | undefined,
  comparison: string,
  value: unknown,
  teams: TeamModel[],
): boolean {
  // Undefined means that the teams are not known, which differs from an empty list: not even "is
  // empty" holds.
  if (!ids) return false;
  if (comparison === Comparisons.is_empty) return !ids.length;
  if (comparison === Comparisons.is_not_empty) return ids.length > 0;
  // A member of no team also fails the negated comparisons, such as "has none of".
  if (!ids.length) return false;
  // Only the two "contains" comparisons search in team names, the others compare ids. It is a
  // function so that the search runs only for those two.
  const isNamed = () => teams.some(({ id, name }) => ids.includes(id) && includeEquivalent(name, value));
  switch (comparison) {
    case Comparisons.is_contains:
      return isNamed();
    case Comparisons.is_not_contains:
      return !isNamed();
    case Comparisons.has_any_of:
      return hasAnyOf(ids, toList(value));
    case Comparisons.has_all_of:
      return hasAllOf(ids, toList(value));
    case Comparisons.has_none_of:
      return !hasAnyOf(ids, toList(value));
    case Comparisons.is_exactly:
      // The order counts: teams t1 and t2 are not exactly ["t2", "t1"].
      return isEqual(ids, value ?? []);
    default:
      return false;
  }
}

/** Whether a member can be chosen in a member field with a filter. */
export function filterMemberByFieldSettings(
  field: Pick<FieldModel, 'params'>,
  member: MemberModel,
  response: MemberResponse,
  teams: TeamModel[],
): boolean {
  const filter = field.params?.field_filter;
  // Without a filter nobody matches. `isOfferedByField` has already returned true in that case.
  if (!filter) return false;
  const { operator, fields = [] } = filter;
  const holds = ({ field: slug, comparison, value }: (typeof fields)[number]): boolean => {
    switch (slug) {
      case 'company_name':
        return testOptionalText(textTests, member.companyName ?? '', comparison, value);
      case 'department':
        return testDepartment(member.department ?? '', comparison, value);
      case 'role':
        return testOptionalText(choiceTests, String(response.role), comparison, value);
      case 'type':
        return testOptionalText(choiceTests, String(response.type), comparison, value);
      case 'language':
        return testLanguage(member.language ?? '', comparison, value);
      case 'teams':
        return testTeams(member.teams, comparison, value, teams);
      default:
        return false;
    }
  };
  // Every operator other than "and" works as "or". With no conditions, "and" accepts everyone and
  // "or" nobody.
  return operator === Operator.And ? fields.every(holds) : fields.some(holds);
}

/** Whether a member field offers the member: without conditions in its filter, it offers everyone. */
export function isOfferedByField(
  field: Pick<FieldModel, 'params'>,
  member: MemberModel,
  teams: TeamModel[],
): boolean {
  const { include_filter: hasFilter, field_filter: filter } = field.params;
  // A filter stays stored when it is switched off, so its conditions alone do not show that it
  // applies. An empty list must return here, because with "or" it would offer nobody.
  if (!hasFilter || !filter?.fields?.length) return true;
  return filterMemberByFieldSettings(field, member, convertMemberRecordToMemberResponse(member), teams);
}
