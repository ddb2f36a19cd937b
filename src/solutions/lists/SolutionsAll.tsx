import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { Illustration } from '@/ui/icons/illustrations';
import { naturalSort } from '@/utils/naturalSort';
import { SolutionList } from './SolutionList';

export const SolutionsAll = observer(function SolutionsAll() {
  const { t } = useTranslation();
  const { solutionListStore } = useStores();
  const link = useParams('SolutionStack');
  const [solutions] = useState(() =>
    computed(() =>
      naturalSort(
        solutionListStore.solutions.filter((solution) => !solution.hidden && !solution.delete_date),
        (solution) => solution.name,
      ),
    ),
  );
  return (
    <SolutionList
      source={solutions.get()}
      link={link}
      emptyTitle={t('home.solutions-empty-title')}
      emptySubtitle={t('home.solutions-empty-label')}
      emptyImage={<Illustration sign="template" />}
    />
  );
});
