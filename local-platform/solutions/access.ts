import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Member, Solution } from '../data/types.ts';
import { isInTeam } from '../members/teams.ts';
import { notFound, refuse } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';

const ADMINISTRATOR = 1;
const GUEST = 5;
const GUEST_TYPES = ['statusfield', 'signaturefield'];

/** The access levels, lowest first. */
const LEVELS = [
  'none',
  'viewer',
  'commenter',
  'assignee',
  'assignee_plus',
  'contributor',
  'editor',
  'full_access',
  'owner',
];

/** A member's access level in a solution. */
function accessTo(data: PlatformData, solution: Solution, member: Member) {
  const { level, members, teams, owners } = solution.permissions;
  if (Number(member.role) === ADMINISTRATOR || owners.includes(member.id)) return 'owner';
  if (level === 'all_members') return Number(member.role) === GUEST ? 'viewer' : 'full_access';
  if (level === 'private_to_me') return 'none';
  const own = level === 'advanced' ? members.filter((entry) => entry.entity === member.id) : [];
  const shared = teams.filter((entry) => isInTeam(data, entry.entity, member));
  const granted = [...own, ...shared].map((entry) => LEVELS.indexOf(entry.access));
  return LEVELS[Math.max(0, ...granted)] ?? 'none';
}

export function isVisible(data: PlatformData, solution: Solution, member: Member) {
  return accessTo(data, solution, member) !== 'none';
}

/** For live updates, where only the member's id is known. */
export function isVisibleToMember(data: PlatformData, solution: Solution) {
  return (id: string) => {
    const member = data.records.get(id) as Member | undefined;
    return member !== undefined && isVisible(data, solution, member);
  };
}

/** The requested solution; throws if the member cannot see it. */
export function visibleSolution(request: PlatformRequest, id: unknown): Solution {
  const { data, account } = request;
  const solution = typeof id === 'string' ? data.solutions.get(id) : undefined;
  if (!solution || solution.account !== account.id) notFound();
  if (!account.is_template && !isVisible(data, solution, request.member)) refuse();
  return solution;
}

/** The requested solution; throws if the member cannot edit it, including its applications and fields. */
export function editableSolution(request: PlatformRequest, id: unknown): Solution {
  const solution = visibleSolution(request, id);
  if (accessTo(request.data, solution, request.member) !== 'owner') refuse();
  return solution;
}

/** The requested application; throws if the member cannot see it. System applications are visible to all members. */
export function visibleApplication(
  request: PlatformRequest,
  id: unknown = request.params.application,
): Application {
  const { data, account } = request;
  const application = typeof id === 'string' ? data.applications.get(id) : undefined;
  if (!application || application.account !== account.id) notFound();
  if (!application.system) visibleSolution(request, application.solution);
  return application;
}

export function editableApplication(request: PlatformRequest, id?: unknown): Application {
  const application = visibleApplication(request, id);
  if (application.system) {
    if (Number(request.member.role) !== ADMINISTRATOR) refuse();
  } else editableSolution(request, application.solution);
  return application;
}

/**
 * The requested application; throws if the member cannot change its records. Guests can only change statuses and
 * signatures.
 */
export function writableApplication(request: PlatformRequest, changes: object = {}): Application {
  const application = visibleApplication(request);
  const { data, member } = request;
  if (Number(member.role) === GUEST) {
    const slugs = Object.keys(changes).filter((slug) => slug !== 'id');
    const types = slugs.map((slug) => application.structure.find((field) => field.slug === slug)?.field_type);
    if (types.length > 0 && types.every((type) => type && GUEST_TYPES.includes(type))) return application;
    refuse();
  }
  // Members edit their own profile through another route; this one can change roles and statuses.
  const isPeople = application.id === request.account.members_application;
  if (isPeople && Number(member.role) !== ADMINISTRATOR && !isLeaving(request, changes)) refuse();
  const solution = data.solutions.get(application.solution);
  if (solution && LEVELS.indexOf(accessTo(data, solution, member)) <= LEVELS.indexOf('commenter')) refuse();
  return application;
}

/** Whether a member deletes their own profile, which everybody may. */
function isLeaving({ member, params }: PlatformRequest, changes: { status?: { value?: string } }) {
  return params.record === member.id && Object.keys(changes).length === 1 && changes.status?.value === '3';
}
