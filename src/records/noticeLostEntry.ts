import { i18n } from '@/i18n/i18n';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Alert } from '@/platform/Alert';
import { clipboard } from '@/platform/clipboard';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getEntryText } from './getEntryText';

/** Tells the member that an entry of the open form cannot be saved, and offers its text, which may be long. */
export function noticeLostEntry(field: FieldModel, value: unknown, applicationId: string) {
  const text = getEntryText(field, value, applicationId);
  const copy = {
    text: i18n.t('alert.lost-entry.copy'),
    onPress: () => void clipboard.setText(text).catch(ErrorReportingService.captureException),
  };
  Alert.alert(i18n.t('common.warning'), i18n.t('alert.lost-entry.description', { $name: field.label }), [
    ...(text ? [copy] : []),
    { text: i18n.t('common.ok') },
  ]);
}
