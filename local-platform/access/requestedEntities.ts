/*
 * Finds the solution, table, record, report, widget, comment or task that a request names by its
 * id, and answers "not found" otherwise. The plain finders serve reading; the `kept` ones call
 * them first and then also turn down what lies in a deleted solution. Something of another account
 * gets the same answer as an id that does not exist, where the account is compared.
 */
import type { Application, Comment, RecordData, Report, Solution, Task, Widget } from '../data/types.ts';
import { notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';

// What a request names: by default in its path. Whether the member may see or change it is decided in `rules.ts`.

export function solutionOf(request: PlatformRequest, id: unknown = request.params.solution): Solution {
  // The id can also come from a body, where it may have any type, hence `String`.
  const solution = request.data.solutions.get(String(id));
  return solution?.account === request.account.id ? solution : notFound();
}

export function applicationOf(
  request: PlatformRequest,
  id: unknown = request.params.application,
): Application {
  const application = request.data.applications.get(String(id));
  return application?.account === request.account.id ? application : notFound();
}

export function recordOf(request: PlatformRequest, id: unknown = request.params.record): RecordData {
  const record = request.data.records.get(String(id)) ?? notFound();
  // Routes without an application in their path fall back to the record's own, so only its account
  // is compared. With one, a record of another table is not found.
  const { application = record.application_id } = request.params;
  return applicationOf(request, application).id === record.application_id ? record : notFound();
}

export function reportOf(request: PlatformRequest, id: unknown = request.params.report): Report {
  const report = request.data.reports.get(String(id));
  return report?.account === request.account.id ? report : notFound();
}

// The same for requests that change something: a deleted solution and its tables can still be read, but take nothing.

export function keptSolutionOf(request: PlatformRequest, id?: unknown): Solution {
  // An `id` of undefined triggers the default of `solutionOf`, so the path is used here too.
  const solution = solutionOf(request, id);
  return solution.delete_date ? notFound() : solution;
}

export function keptApplicationOf(request: PlatformRequest, id?: unknown): Application {
  const application = applicationOf(request, id);
  // The tables of members and teams belong to no solution.
  return request.data.solutions.get(application.solution)?.delete_date ? notFound() : application;
}

export function keptRecordOf(request: PlatformRequest, id?: unknown): RecordData {
  const record = recordOf(request, id);
  // Called only because it throws for a deleted solution; its result is not needed.
  keptApplicationOf(request, record.application_id);
  return record;
}

export function keptReportOf(request: PlatformRequest, id?: unknown): Report {
  const report = reportOf(request, id);
  keptApplicationOf(request, report.application);
  return report;
}

export function widgetOf({ data, params }: PlatformRequest): Widget {
  return data.widgets.get(params.widget) ?? notFound();
}

export function commentOf({ data, params }: PlatformRequest): Comment {
  return data.comments.get(params.comment) ?? notFound();
}

export function taskOf({ data, account, params }: PlatformRequest): Task {
  const task = data.tasks.get(params.task);
  return task?.account === account.id ? task : notFound();
}
