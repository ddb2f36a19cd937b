import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkStatus } from '@/model/inbox/MyWorkStatus';
import { useParams } from '@/navigation/useParams';
import { StatusFace } from './valueFaces';
import { ValuePicker } from './ValuePicker';

export function StatusModal() {
  const { t } = useTranslation();
  const { value, onChange } = useParams('status');
  const choices = Object.values(MyWorkStatus).map((status) => ({
    value: status,
    title: t(`my-work.status.${status}`),
    face: <StatusFace status={status} />,
  }));
  return (
    <ValuePicker
      title={t('my-work.task-modal.fields.status')}
      choices={choices}
      value={value}
      onChange={onChange}
    />
  );
}
