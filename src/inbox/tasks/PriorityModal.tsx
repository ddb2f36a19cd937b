import type { MyWorkTask } from '@/api/MyWorkService';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkPriority } from '@/model/inbox/MyWorkPriority';
import { useParams } from '@/navigation/useParams';
import { PriorityFace } from './valueFaces';
import { type PickerChoice, ValuePicker } from './ValuePicker';

export function PriorityModal() {
  const { t } = useTranslation();
  const { value, onChange } = useParams('priority');
  const choices = Object.values(MyWorkPriority).map((priority): PickerChoice<MyWorkTask['priority']> =>
    priority === MyWorkPriority.noPriority
      ? { value: null, title: t('my-work.groupBy.groups.none') }
      : {
          value: priority,
          title: t(`my-work.groupByPriority.${priority}`),
          face: <PriorityFace priority={priority} />,
        },
  );
  return (
    <ValuePicker
      title={t('my-work.task-modal.fields.priority')}
      choices={choices}
      value={value}
      onChange={onChange}
    />
  );
}
