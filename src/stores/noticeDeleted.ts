import { i18n } from '@/i18n/i18n';
import { Alert } from '@/platform/Alert';
import { DeletedError } from './changeStored';

/** Tells the member that somebody else has deleted what they were changing. Returns false for other errors. */
export function noticeDeleted(error: unknown): error is DeletedError {
  if (!(error instanceof DeletedError)) return false;
  const text = i18n.t('solution-edit.deleted-by-others', { $solutionName: error.thingName });
  Alert.alert(i18n.t('common.warning'), text);
  return true;
}
