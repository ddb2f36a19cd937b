import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Application, Member, RecordData, Report, Solution } from '../data/types.ts';
import { isInTeam } from '../members/teams.ts';
import { recordWork } from '../my-work/recordWork.ts';

const ADMINISTRATOR = 1;
const SOLUTION_MANAGER = 2;
const GUEST = 5;

/** All records, those that the member has created, or those that are assigned to the member. */
type Reach = 'all' | 'own' | 'assigned';

interface Rights {
  sees: Reach;
  changes?: Reach;
  /** The only types of fields whose values may be changed. */
  fieldTypes?: string[];
  comments?: boolean;
  /** Adds records and shared reports. */
  adds?: boolean;
  /** Changes the solution itself: its settings, tables, fields and all shared reports. */
  manages?: boolean;
}

const viewer: Rights = { sees: 'all' };
const full: Rights = { sees: 'all', comments: true, adds: true, changes: 'all' };
const owner: Rights = { ...full, manages: true };
const assignee: Rights = { sees: 'assigned', comments: true, changes: 'assigned' };

/** What the access levels of a solution allow. */
export const levels: { [level: string]: Rights } = {
  owner,
  full_access: full,
  editor: { ...full, changes: 'own' },
  contributor: { ...full, changes: 'assigned' },
  commenter: { sees: 'all', comments: true },
  viewer,
  assignee,
  assignee_plus: assignee,
};

type Identified = Pick<Application, 'id'>;

/** What a member may do in a workspace. Somebody who is not its member may only look at templates. */
export class Access {
  readonly #data: PlatformData;
  readonly #account: Account;
  readonly member: Member | undefined;

  constructor(data: PlatformData, account: Account, member: Member | undefined) {
    this.#data = data;
    this.#account = account;
    this.member = member;
  }

  get isAdministrator() {
    return Number(this.member?.role) === ADMINISTRATOR;
  }

  get addsSolutions() {
    return !this.#account.is_template && Number(this.member?.role) <= SOLUTION_MANAGER;
  }

  seesSolution(solution: Solution) {
    return this.#rightsIn(solution).length > 0;
  }

  managesSolution(solution: Solution) {
    return this.#rightsIn(solution).some(({ manages }) => manages);
  }

  seesApplication({ id }: Identified) {
    return this.#rightsAt(id).length > 0;
  }

  managesApplication({ id }: Identified) {
    return this.#rightsAt(id).some(({ manages }) => manages);
  }

  addsTo({ id }: Identified) {
    return this.#rightsAt(id).some(({ adds }) => adds);
  }

  /** Whether the member changes records of an application, with all their fields. */
  changesRecordsOf({ id }: Identified) {
    return this.#rightsAt(id).some(({ changes, fieldTypes }) => changes && !fieldTypes);
  }

  seesAllRecordsOf({ id }: Identified) {
    return this.#rightsAt(id).some(({ sees }) => sees === 'all');
  }

  /** The records of an application that the member sees, including deleted ones. */
  recordsOf(application: Application): RecordData[] {
    const records = this.#data.records.group(application.id);
    return this.seesAllRecordsOf(application) ? records : records.filter((record) => this.seesRecord(record));
  }

  seesRecord(record: RecordData) {
    return this.#may(record, ({ sees }) => sees);
  }

  commentsOn(record: RecordData) {
    return this.#may(record, ({ comments, sees }) => comments && sees);
  }

  /** @param slugs the fields whose values change; all of them when the record is deleted */
  changesRecord(record: RecordData, slugs?: string[]) {
    const application = this.#data.applications.get(record.application_id);
    const types = slugs?.map(
      (slug) => application?.structure.find((field) => field.slug === slug)?.field_type,
    );
    const isAllowed = ({ fieldTypes }: Rights) =>
      !fieldTypes || types?.every((type) => type && fieldTypes.includes(type));
    return this.#may(record, (rights) => (isAllowed(rights) ? rights.changes : undefined));
  }

  /** Private reports are only visible to the member who made them private. */
  seesReport(report: Report) {
    const isShown = !report.is_private || report.private_member === this.member?.id;
    return isShown && this.seesApplication({ id: report.application });
  }

  /** Members change their own reports, those who manage the solution also all shared ones. */
  changesReport(report: Report) {
    if (!this.member || !this.seesReport(report)) return false;
    const { id, role } = this.member;
    if (report.private_member === id) return true;
    const isOwn = report.owner === id && Number(role) !== GUEST;
    return isOwn || this.managesApplication({ id: report.application });
  }

  /** Whether the member may listen to a channel of the live updates. */
  hears(channel: string) {
    // What is pushed to everybody is checked one by one.
    if (channel === 'solutions') return true;
    const [, kind, id = ''] = /^(?:edit-)?([a-z-]+)-(\w+)/.exec(channel) ?? [];
    if (this.member && [this.member.id, this.member.slug].includes(id)) return true;
    const { records, solutions } = this.#data;
    if (kind === 'application') return this.seesApplication({ id });
    const [record, solution] = [records.get(id), solutions.get(id)];
    if (kind === 'record') return record !== undefined && this.seesRecord(record);
    return kind === 'solution' && solution !== undefined && this.seesSolution(solution);
  }

  #may(record: RecordData, reachOf: (rights: Rights) => Reach | undefined | false) {
    return this.#rightsAt(record.application_id).some((rights) => {
      const reach = reachOf(rights);
      if (reach === 'own') return record.first_created.by === this.member?.id;
      return reach === 'assigned' ? this.#isAssigned(record) : reach === 'all';
    });
  }

  /** Comments do not count: whoever writes one may assign it to anybody. */
  #isAssigned(record: RecordData) {
    return recordWork(this.#data, record).some(
      ({ assigned_to, item_type }) => assigned_to === this.member?.id && item_type !== 'comment',
    );
  }

  /** The tables of members and teams are read by everybody, and changed by administrators. */
  #rightsAt(id: string): Rights[] {
    const application = this.#data.applications.get(id);
    if (application?.system && application.account === this.#account.id)
      return [this.isAdministrator ? owner : viewer];
    const solution = this.#data.solutions.get(application?.solution);
    return solution ? this.#rightsIn(solution) : [];
  }

  /** All rights that the member has been given; none without access to the solution. */
  #rightsIn(solution: Solution): Rights[] {
    if (solution.account !== this.#account.id) return [];
    if (this.#account.is_template) return [viewer];
    const rights = this.#levelsIn(solution).flatMap((level) => levels[level] ?? []);
    if (Number(this.member?.role) !== GUEST) return rights;
    // Guests only look, whatever their level, but set statuses and sign.
    return rights.map(({ sees }) => ({ sees, changes: sees, fieldTypes: ['statusfield', 'signaturefield'] }));
  }

  #levelsIn({ permissions }: Solution): string[] {
    const member = this.member;
    if (!member) return [];
    const { level, members, teams, owners } = permissions;
    if (this.isAdministrator || owners.includes(member.id)) return ['owner'];
    if (level === 'all_members') return ['full_access'];
    const shared = teams.filter(({ entity }) => isInTeam(this.#data, entity, member));
    // The entries keep the levels that teams had while the solution was "advanced".
    if (level === 'teams') return shared.map(() => 'full_access');
    if (level !== 'advanced') return [];
    const own = members.filter(({ entity }) => entity === member.id);
    return [...own, ...shared].map(({ access }) => access);
  }
}
