import type { AlertOption } from '@/api/api';
import { ApplicationService } from '@/api/ApplicationService';
import { findNew } from '@/api/sendOnce';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';

/** The application that a request has created although its answer was lost: see `sendOnce`. */
export async function findNewApplication(
  solutionId: string,
  idsBefore: ReadonlySet<string>,
  name: string,
  alerts?: AlertOption,
) {
  const listed = await SolutionTemplateService.getAppList(solutionId, alerts);
  const created = findNew(listed, idsBefore, (application) => application.name === name);
  return created && ApplicationService.getApplicationById(created.id);
}
