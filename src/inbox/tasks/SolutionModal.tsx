import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import type { MyWorkTask } from '@/api/MyWorkService';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { useStores } from '@/stores/useStores';
import { FAIcon } from '@/ui/icons/FAIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { sortBy } from '@/utils/sortBy';
import { useSearch } from '@/utils/useSearch';
import { LARGEST_LIST_WITHOUT_SEARCH } from './searchLimit';
import { type PickerChoice, ValuePicker } from './ValuePicker';

const useStyles = makeStyles(({ colors }) => ({
  name: { flexShrink: 1, marginLeft: 10, color: colors.texts.inputText },
}));

export const SolutionModal = observer(function SolutionModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { value, onChange } = useParams('solution');
  const { solutions } = useStores().solutionListStore;
  const offered = useMemo(
    () =>
      sortBy(
        solutions.filter(({ hidden, delete_date }) => !hidden && !delete_date),
        ({ name }) => name.toLowerCase(),
      ),
    [solutions],
  );
  const [found, query, setQuery] = useSearch(offered, '', 'name');
  const choices = found.map(({ id, name, logo_icon, logo_color }): PickerChoice<MyWorkTask['solution']> => ({
    value: id,
    title: name,
    face: (
      <>
        <FAIcon
          iconName={logo_icon}
          iconColor={logo_color}
          iconSize={16}
          containerSize={28}
          borderRadius={6}
        />
        <MediumFont numberOfLines={1} style={styles.name}>
          {name}
        </MediumFont>
      </>
    ),
  }));
  return (
    <ValuePicker
      title={t('my-work.task-modal.fields.solution')}
      choices={choices}
      value={value}
      onChange={onChange}
      search={offered.length > LARGEST_LIST_WITHOUT_SEARCH ? { query, setQuery } : undefined}
      onClear={() => {
        if (value !== null) onChange(null);
      }}
    />
  );
});
