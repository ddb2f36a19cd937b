/*
 * Filters choices by a typed query and draws each match with a function from the caller. The query
 * is kept here, but the selection stays with the caller and reaches the rows only through
 * `renderChoice`.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { KeyboardList } from '@/ui/lists/KeyboardList';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useSearch } from '@/utils/useSearch';

/**
 * `renderChoice` must be a new function whenever the selection changes, because the list compares
 * it to decide whether to redraw its rows.
 */
type Props = { choices: ChoiceModel[]; renderChoice: (choice: ChoiceModel) => ReactElement };

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: 16, paddingVertical: 10 },
  list: { flex: 1 },
  listContent: { padding: 16, paddingBottom: 32 },
}));

/** The content of a sheet: a search field, and the choices found. */
export function SearchedChoices({ choices, renderChoice }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Searches in `label`. The message for no results needs a query, so a list without choices stays
  // blank until something is typed. Rows are keyed by `value`, which must be unique.
  const [found, query, setQuery] = useSearch(choices, '', 'label');
  return (
    <>
      <View style={styles.search}>
        <SearchInput value={query} onInputChange={setQuery} placeholder={t('common.search')} />
      </View>
      <ThinDivider />
      <KeyboardList
        data={found}
        // Re-renders the rows when another choice is selected.
        extraData={renderChoice}
        keyExtractor={({ value }) => value}
        renderItem={({ item }) => renderChoice(item)}
        ListEmptyComponent={query ? <NoSearchResults /> : undefined}
        style={styles.list}
        contentContainerStyle={styles.listContent}
      />
    </>
  );
}
