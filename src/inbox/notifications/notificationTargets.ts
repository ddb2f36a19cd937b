import type { FieldModel } from '@/model/fields/FieldModel';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { TargetType } from '@/model/inbox/notificationParameters';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';

type ById<Entity> = Pick<ReadonlyMap<string, Entity>, 'get'>;

/** The record that a notification is about, or to which its comment belongs. */
export function getRecordId({ target }: NotificationModel): string | undefined {
  return target?.target_type === TargetType.record ? target.target_id : target?.target_extra?.record_id;
}

export function getRecord(notification: NotificationModel, records: ById<RecordModel>) {
  return records.get(getRecordId(notification) ?? '');
}

export function getApplication({ target }: NotificationModel, applications: ById<ApplicationModel>) {
  return applications.get(target?.target_extra?.application_id ?? '');
}

export function getSolution(
  notification: NotificationModel,
  solutions: ById<SolutionModel>,
  applications: ById<ApplicationModel>,
) {
  const { target } = notification;
  const id =
    target?.target_type === TargetType.solution
      ? target.target_id
      : getApplication(notification, applications)?.solution;
  return solutions.get(id ?? '');
}

/** The field in which the member was mentioned or assigned. */
export function getField(
  { parameters }: NotificationModel,
  application: ApplicationModel | undefined,
): FieldModel | undefined {
  return application?.structure.find(({ slug }) => slug === parameters?.field_name);
}
