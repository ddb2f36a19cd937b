import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { MemberRole } from '@/model/people/MemberRole';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { getPermissionsIn } from '@/stores/useWorkspacePermissions';

/** Whether the member may edit this field of a record: guests may set a status and sign, but nothing else. */
export function canEditField(
  { field_type: type }: Pick<FieldModel, 'field_type'>,
  application: ApplicationModel,
  record: Partial<RecordModel>,
): boolean {
  const { memberStore, solutionListStore, solutionTemplateStore } = getStores();
  const isGuest = memberStore.memberRole === MemberRole.guest;
  if (isGuest && traitsOf(type).guestsMayEdit && !solutionTemplateStore.solutionTemplateId) return true;
  const solution = solutionListStore.currentSolution(application.solution);
  return getPermissionsIn(application, solution, record).canEditRecord;
}
