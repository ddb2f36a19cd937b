/*
 * Fills the data store with one solution and its contents, on behalf of the seed code. `start`
 * stores the solution and returns a builder bound to it; the other methods then add applications,
 * records, links, reports, folders and tags under that solution's id. Applications have to exist
 * before their records, and records before their links, because later steps look up earlier ones
 * in the store by id. All random choices come from one generator per builder, so the order of
 * calls influences the values produced.
 */
import { newApplication } from '../applications/newApplication.ts';
import { newId, newSlug } from '../data/ids.ts';
import type { PlatformData } from '../data/PlatformData.ts';
import type { Application, Field, JsonObject, RecordData, Report, Solution } from '../data/types.ts';
import { paragraphs, richValue } from '../documents/richText.ts';
import { emptyRecord, rankOf } from '../records/emptyRecord.ts';
import { storedValue } from '../records/storedValue.ts';
import { defaultState, newReport } from '../reports/newReport.ts';
import { ago } from './dates.ts';
import type { Team } from './people.ts';
import { Random } from './random.ts';

/**
 * `owners` holds positions in `team.members`, not member ids; `start` translates them.
 */
interface Look {
  name: string;
  color: string;
  icon: string;
  description: string;
  owners: number[];
}

/**
 * `state` may be partial, since `report` lays it over the default state built from `fields`.
 */
type ReportOptions = Partial<Omit<Report, 'state'>> & { fields?: string[]; state?: JsonObject };

/** Builds a solution: first its applications, then records, then links between them and reports. */
export class SolutionBuilder {
  readonly solution: Solution;
  readonly random: Random;
  readonly data: PlatformData;
  readonly members: string[];
  readonly #team: Team;

  constructor(data: PlatformData, team: Team, solution: Solution) {
    this.data = data;
    this.solution = solution;
    // The seed is the length of the name: "Client Projects" gives 15. Renaming a solution to
    // another length therefore changes its random values.
    this.random = new Random(solution.name.length);
    this.#team = team;
    this.members = team.members.map((member) => member.id);
  }

  static start(data: PlatformData, team: Team, look: Look) {
    const by = team.members[0]?.id ?? '';
    // Counts the solutions stored so far, so each later one is ten days younger: the first is 240
    // days old and updated 6 days ago, the second 230 and 5.75.
    const age = 240 - data.solutions.items.size * 10;
    const solution = data.solutions.put({
      id: newId(),
      account: team.account.id,
      slug: newSlug(),
      name: look.name,
      description: richValue(paragraphs(look.description)),
      logo_color: look.color,
      logo_icon: look.icon,
      hidden: false,
      permissions: {
        level: 'all_members',
        members: [],
        teams: [],
        owners: look.owners.map((index) => team.members[index]?.id ?? by),
      },
      created: ago(age),
      created_by: by,
      updated: ago(age / 40),
      updated_by: by,
      delete_date: null,
      deleted_by: null,
    });
    return new SolutionBuilder(data, team, solution);
  }

  table(name: string, icon: string, structure: Field[]) {
    const { id, account } = this.solution;
    // Counted before the new application is stored, so positions within the solution run 0, 1, 2.
    const order = this.data.applications.group(id).length;
    return this.data.applications.put(
      newApplication({ account, solution: id, name, icon, order, structure }),
    );
  }

  /** Creates a record with plausible dates and authors of its creation and last change. */
  record(application: Application, values: JsonObject, daysAgo = this.random.whole(3, 120)): RecordData {
    // Reads the counter from the store because the `application` passed in may be an older copy.
    // With a counter of 4, this record gets 4 and the store moves on to 5.
    const number = this.data.applications.get(application.id)?.next_autonumber ?? 1;
    this.data.applications.update(application.id, { next_autonumber: number + 1 });
    // Goes by the fields of the `application` argument, so values whose slug is not in its
    // structure are dropped. A key present with null still reaches `storedValue`.
    const stored = application.structure
      .filter((field) => field.slug in values)
      .map((field) => [field.slug, storedValue(field, values[field.slug])]);
    // Order matters: the given values replace the empty defaults, and the id, number, stamps and
    // followers below replace both.
    return this.data.records.put({
      ...emptyRecord(application),
      ...Object.fromEntries(stored),
      id: newId(),
      autonumber: number,
      ranking: { default: rankOf(number) },
      first_created: { by: this.random.pick(this.members), on: ago(daysAgo) },
      last_updated: { by: this.random.pick(this.members), on: ago(daysAgo * this.random.next()) },
      followed_by: this.random.chance(0.2) ? [this.members[0]] : [],
    });
  }

  /** Links a record to others, in both directions. */
  link(record: RecordData, slug: string, others: RecordData[]) {
    // Starts from the stored copy, as the caller's object may lack links added since it was
    // created.
    const held = this.data.records.get(record.id) ?? record;
    // This side is replaced by the new list, whereas the other side below is extended. Pass all
    // targets of a field in one call.
    this.data.records.put({ ...held, [slug]: others.map((other) => other.id) });
    const field = this.data.applications
      .get(record.application_id)
      ?.structure.find((item) => item.slug === slug);
    // The linked field names its counterpart in the other application; without one, the link stays
    // one-way.
    const back = field?.params.symmetric_field;
    if (typeof back !== 'string') return;
    for (const { id } of others) {
      // Read afresh for each target, so that ids added by earlier calls are kept. The id is
      // appended as is, so link a given pair once.
      const other = this.data.records.get(id);
      const ids = (other?.[back] ?? []) as string[];
      if (other) this.data.records.put({ ...other, [back]: [...ids, record.id] });
    }
  }

  report(application: Application, label: string, options: ReportOptions = {}) {
    // `rest` can override owner, order and the default flag, but the label and the merged state
    // come after it and win.
    const { fields = ['title'], state, ...rest } = options;
    // The first report of an application gets order 0 and becomes its default.
    const siblings = this.data.reports.group(application.id);
    return this.data.reports.put(
      newReport({
        account: this.#team.account.id,
        solution: this.solution.id,
        application: application.id,
        owner: this.members[0] ?? '',
        order: siblings.length,
        is_default: siblings.length === 0,
        ...rest,
        label,
        state: { ...defaultState(fields), ...state },
      }),
    );
  }

  folder(application: Application, label: string, order: number) {
    const { id: solution } = this.solution;
    const owner = this.members[0] ?? '';
    return this.data.folders.put({ id: newId(), label, solution, application: application.id, order, owner });
  }

  /**
   * Returns the new ids in the order of the labels, ready to be used as values of a tag field.
   */
  tags(labels: string[]) {
    const tag = { solution: this.solution.id, is_shared: true };
    return labels.map((label) => this.data.tags.put({ ...tag, id: newId(), label }).id);
  }
}
