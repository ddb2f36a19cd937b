import type { Field, RecordData } from '../data/types.ts';
import { withNewChoices } from '../fields/withNewChoices.ts';
import { idList } from '../records/values.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Access } from './Access.ts';
import {
  applicationOf,
  commentOf,
  keptApplicationOf,
  keptRecordOf,
  keptReportOf,
  keptSolutionOf,
  recordOf,
  reportOf,
  solutionOf,
  taskOf,
  widgetOf,
} from './requestedEntities.ts';

/** Whether a request is allowed. It throws when nobody is signed in, or not in this workspace. */
export type Condition = (request: PlatformRequest) => boolean;

/** Where a request names what it is about, if not in its path. */
type Place = (request: PlatformRequest) => unknown;

export const inBody =
  (name: string): Place =>
  ({ values }) =>
    values[name];
export const inQuery =
  (name: string): Place =>
  ({ query }) =>
    query.get(name);

export const anybody: Condition = () => true;
export const signedIn: Condition = ({ user }) => user !== undefined;
export const inWorkspace: Condition = ({ account }) => account !== undefined;
export const member: Condition = (request) => request.member !== undefined;
export const administrator: Condition = ({ access }) => access.isAdministrator;
export const addsSolutions: Condition = ({ access }) => access.addsSolutions;
export const every =
  (...rules: Condition[]): Condition =>
  (request) =>
    rules.every((rule) => rule(request));
export const either =
  (...rules: Condition[]): Condition =>
  (request) =>
    rules.some((rule) => rule(request));

/** Makes conditions on a thing that the request names in its path or, if given, in another place. */
function on<Thing>(
  find: (request: PlatformRequest, id?: unknown) => Thing,
  isAllowed: (access: Access, thing: Thing) => boolean,
) {
  return (place?: Place): Condition =>
    (request) =>
      isAllowed(request.access, find(request, place?.(request)));
}

export const seesSolution = on(solutionOf, (access, solution) => access.seesSolution(solution));
export const managesSolution = on(keptSolutionOf, (access, solution) => access.managesSolution(solution));
/** A deleted solution can be deleted again: whoever got no answer sends the request a second time. */
export const deletesSolution = on(solutionOf, (access, solution) => access.managesSolution(solution));
export const seesApplication = on(applicationOf, (access, application) =>
  access.seesApplication(application),
);
/** For requests that change something, but only need the right to see the table. */
export const seesKeptApplication = on(keptApplicationOf, (access, application) =>
  access.seesApplication(application),
);
export const managesApplication = on(keptApplicationOf, (access, application) =>
  access.managesApplication(application),
);
/** The tables of members and teams are neither copied nor moved nor deleted. */
export const isOwnTable = on(applicationOf, (_, application) => !application.system);
export const addsTo = on(keptApplicationOf, (access, application) => access.addsTo(application));
export const seesRecord = on(recordOf, (access, record) => access.seesRecord(record));
export const seesKeptRecord = on(keptRecordOf, (access, record) => access.seesRecord(record));
export const commentsOn = on(keptRecordOf, (access, record) => access.commentsOn(record));
export const deletesRecord = on(keptRecordOf, (access, record) => access.changesRecord(record));
export const seesReport = on(reportOf, (access, report) => access.seesReport(report));
export const changesReport = on(keptReportOf, (access, report) => access.changesReport(report));

export const commentedRecord: Place = (request) => commentOf(request).record;
export const dashboardOfWidget: Place = (request) => widgetOf(request).report;

/** Comments are changed by their authors, and by those who manage the solution. */
export const managesComment = either(
  (request) => commentOf(request).member === request.member.id,
  managesApplication((request) => commentOf(request).application),
);

export const isCommentAssignee: Condition = (request) => commentOf(request).assigned_to === request.member.id;

/** Whether the member sees all records to which the request adds links. */
function seesNewLinks(request: PlatformRequest, before?: RecordData) {
  const { data, access, values } = request;
  const fields = applicationOf(request).structure.filter((field) => field.field_type === 'linkedrecordfield');
  const added = fields.flatMap(({ slug }) => {
    const held = idList(before?.[slug]);
    return idList(values[slug]).filter((id) => !held.includes(id));
  });
  return added.every((id) => {
    const record = data.records.get(id);
    return !record || access.seesRecord(record);
  });
}

export const addsRecord = every(addsTo(), (request) => seesNewLinks(request));

export const changesRecord: Condition = (request) => {
  const record = keptRecordOf(request);
  return request.access.changesRecord(record, Object.keys(request.values)) && seesNewLinks(request, record);
};

/** Everybody may delete their own profile. */
export const leavesWorkspace: Condition = ({ member: { id }, params, values }) => {
  const { status, ...others } = values as { status?: { value?: string } };
  return params.record === id && status?.value === '3' && Object.keys(others).length === 0;
};

/** Whoever changes records may add the choices that a field lets its members add. */
export const addsChoices: Condition = (request) => {
  const application = keptApplicationOf(request);
  const wanted = request.values as unknown as Field;
  const held = application.structure.find(({ slug }) => slug === wanted.slug);
  return Boolean(held && request.access.changesRecordsOf(application) && withNewChoices(held, wanted));
};

/**
 * The tables from which a field shows something: what it links to, what it looks up through a link, and the records that
 * a generated title names. The keys tell what it shows.
 */
function sourcesOf(field: Partial<Field> | undefined, structure: Field[]): Map<string, unknown> {
  const { field_type, params } = field ?? {};
  const { linked_field, field_selection, template } = params ?? {};
  const links = structure.filter(
    ({ slug }) => slug === linked_field || String(template).includes(`[[${slug}`),
  );
  const tables = [params, ...links.map((link) => link.params)].map(
    (settings) => settings?.linked_application,
  );
  return new Map(tables.map((table) => [[table, field_type, field_selection].join(), table]));
}

/** A new link adds a field to the linked application too. */
export const linksSeenApplication =
  (place: Place): Condition =>
  (request) => {
    const wanted = (place(request) ?? {}) as Partial<Field>;
    const { structure } = applicationOf(request);
    const held = sourcesOf(
      structure.find(({ slug }) => slug === wanted.slug),
      structure,
    );
    return [...sourcesOf(wanted, structure)].every(([key, table]) => {
      const application = request.data.applications.get(String(table));
      return !application || held.has(key) || request.access.seesApplication(application);
    });
  };

/** Whoever may not add reports for everybody can still add private ones. */
export const addsReport: Condition = (request) => {
  const { is_private: isPrivate, private_member: owner } = request.values;
  const isAllowed = isPrivate || owner ? seesKeptApplication : addsTo;
  return isAllowed(inBody('application'))(request);
};

/** One of the reports becomes the first that everybody sees. */
export const setsFirstReport = managesApplication(
  (request) => reportOf(request, request.values.id).application,
);

export const publishesReport = every(
  changesReport(),
  addsTo((request) => reportOf(request).application),
);

export const ordersReports: Condition = (request) =>
  (Array.isArray(request.values.order) ? request.values.order : []).every((entry: { id?: string } | string) =>
    changesReport(() => (typeof entry === 'string' ? entry : entry.id))(request),
  );

const starred: { [model: string]: (place: Place) => Condition } = {
  solution: seesSolution,
  report: seesReport,
  record: seesRecord,
};

export const seesStarred: Condition = (request) =>
  (starred[request.text('model')] ?? (() => member))(inBody('object_id'))(request);

export const ownTask: Condition = (request) => {
  const { assigned_to, first_created } = taskOf(request);
  return [assigned_to, first_created.by].includes(request.member.id);
};

export const ownProfile: Condition = ({ data, user, params }) =>
  data.records.get(params.member)?.user === user.id;
