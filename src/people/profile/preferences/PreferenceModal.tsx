/*
 * Lists the entries of a preference in a sheet, narrowed down by what is typed into its search
 * field. `useSearch` holds the query and applies `filter`, the list shows what it found, and a
 * press reports the entry and closes the sheet. The selection itself belongs to the caller.
 */
import { useCallback } from 'react';
import { FlatList } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useTheme } from '@/ui/theme/useTheme';
import { createMatcher } from '@/utils/search';
import { useSearch } from '@/utils/useSearch';

/**
 * `value` identifies an entry, as list key and for the selection, so it must be unique within the
 * list; `label` is what the member reads.
 */
interface Entry {
  value: string;
  label: string;
}

interface Props<Item extends Entry> {
  title: string;
  isOpen: boolean;
  onClose: () => void;
  entries: Item[];
  /**
   * Compared by `value`, so it need not be the same object as the one in `entries`.
   */
  selected: Entry;
  getSubtitle?: (entry: Item) => string;
  /** The texts in which the search looks; must be a constant function. */
  getSearchedTexts: (entry: Item) => string[];
  onSelect: (entry: Item) => void;
}

/** A searchable sheet with the entries of one preference. */
export function PreferenceModal<Item extends Entry>(props: Props<Item>) {
  const { title, isOpen, onClose, entries, selected, getSubtitle, getSearchedTexts, onSelect } = props;
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // Keeps its identity as long as `getSearchedTexts` does; a function created inline by the caller
  // would make a new filter on every render.
  const filter = useCallback(
    (items: Item[], text: string) => {
      // Created once per search, then used for all entries.
      const matches = createMatcher(text);
      return items.filter((item) => matches(...getSearchedTexts(item)));
    },
    [getSearchedTexts],
  );
  const [found, query, setQuery] = useSearch(entries, '', undefined, filter);

  return (
    <ChoiceSheet
      hasOwnList
      isVisible={isOpen}
      onClose={onClose}
      title={title}
      headerColor={colors.main.primary}
      search={{ query, setQuery, placeholder: t('common.search') }}
    >
      <FlatList
        data={found}
        keyExtractor={({ value }) => value}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <ChoiceRow
            title={item.label}
            subtitle={getSubtitle?.(item)}
            isSelected={item.value === selected.value}
            color={colors.icon.primary}
            onPress={() => {
              onSelect(item);
              onClose();
            }}
          />
        )}
      />
    </ChoiceSheet>
  );
}
