import { i18n } from '@/i18n/i18n';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { tell } from '@/ui/feedback/tell';
import type { RecordForm } from './form/RecordForm';

/** Tells the member, once, that the record that is open in the form was deleted. */
export function noticeDeletion(form: RecordForm, record: Partial<RecordModel>) {
  if (!isRecordDeleted(record) || form.isDeletionKnown) return;
  form.isDeletionKnown = true;
  form.setStoredValues({ deleted_date: record.deleted_date });
  tell(i18n.t('alert.record-deleted.title'), i18n.t('alert.record-deleted.description'));
}
