import { observer } from 'mobx-react-lite';
import type { Ref, RefObject } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { DefaultValueItem } from '@/ui/choices/DefaultValueItem';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { KeyboardList } from '@/ui/lists/KeyboardList';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useSearch } from '@/utils/useSearch';
import { AddNewSelect } from '../controls/parts/AddNewSelect';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

type Props = {
  choices: ChoiceModel[];
  selectedChoices: string | readonly string[];
  onPress: (choice: ChoiceModel) => void;
  /** Keeps the search text until the modal opens again. */
  queries: RefObject<Queries>;
  /** See `AddNewSelect`. */
  finishRef: Ref<() => Promise<void> | undefined>;
};

/** By field. */
export type Queries = { [slug: string]: string | undefined };

/** The choices of a select field, with a search field and a button to add one. */
export const ChoiceList = observer(function ChoiceList({
  choices,
  selectedChoices,
  onPress,
  queries,
  finishRef,
}: Props) {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { field } = useEditModal();
  const { currentApplication } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [found, search, setSearch, isEmpty] = useSearch(choices, queries.current[field.slug], 'label');
  const { new_choices_allowed: canAdd, display_format: displayFormat } = field.params;

  return (
    <>
      <View style={styles.search}>
        <SearchInput
          value={search}
          placeholder={t('common.search')}
          onInputChange={(text) => {
            queries.current[field.slug] = text;
            setSearch(text);
          }}
        />
      </View>
      <HeaderDivider />
      <KeyboardList
        data={found}
        extraData={selectedChoices}
        keyExtractor={({ value }) => value}
        renderItem={({ item: choice }) => (
          <DefaultValueItem
            choice={choice}
            selectedChoices={selectedChoices}
            onPress={onPress}
            primaryColor={adaptiveSolutionColor}
          />
        )}
        ListEmptyComponent={search ? <NoSearchResults /> : undefined}
        ListFooterComponent={
          canAdd && !isEmpty ? (
            <AddNewSelect
              field={field}
              currentApplication={currentApplication}
              displayFormat={displayFormat}
              choices={field.params.choices ?? []}
              finishRef={finishRef}
            />
          ) : undefined
        }
        style={styles.list}
        contentContainerStyle={styles.listContent}
      />
    </>
  );
});
