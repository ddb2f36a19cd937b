import { i18n } from '@/i18n/i18n';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { Alert } from '@/platform/Alert';
import type { RecordForm } from './form/RecordForm';

/** Tells the member, once, that somebody else has deleted the record that is open in the form. */
export function noticeDeletion(form: RecordForm, record: RecordModel) {
  if (!isRecordDeleted(record) || isRecordDeleted(form.record) || form.isBeingDeleted) return;
  form.setStoredValues({ deleted_date: record.deleted_date });
  Alert.alert(i18n.t('alert.record-deleted.title'), i18n.t('alert.record-deleted.description'));
}
