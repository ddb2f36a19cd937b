import { i18n } from '@/i18n/i18n';
import { tell } from '@/ui/feedback/tell';
import type { RecordForm } from '../form/RecordForm';

/** Says why the form cannot be saved: the fields may be out of sight. */
export function tellErrors({ errors }: RecordForm): void {
  if (errors.length > 0) tell(i18n.t('common.warning'), errors.join('\n'));
}
