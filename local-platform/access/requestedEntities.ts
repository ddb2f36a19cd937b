import type { Application, Comment, RecordData, Report, Solution, Task, Widget } from '../data/types.ts';
import { notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';

// What a request names: by default in its path. Whether the member may see or change it is decided in `rules.ts`.

export function solutionOf(request: PlatformRequest, id: unknown = request.params.solution): Solution {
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
  const { application = record.application_id } = request.params;
  return applicationOf(request, application).id === record.application_id ? record : notFound();
}

export function reportOf(request: PlatformRequest, id: unknown = request.params.report): Report {
  const report = request.data.reports.get(String(id));
  return report?.account === request.account.id ? report : notFound();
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
