/*
 * Lists named items as rows with an arrow and filters them by name as the member types. The query
 * lives in `useSearch`; its matches feed the list, and a query without matches replaces the list
 * with a notice. What identifies an item and what a tap does is left to the caller.
 */
import { useMemo } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { useSearch } from '@/utils/useSearch';
import { ActionItem } from './ActionItem';

/** With no more workspaces than this, the search is hidden. */
const MOST_WITHOUT_SEARCH = 5;

interface Props<Item> {
  items: Item[];
  /**
   * Must give a different key for each item, as the list tells its rows apart by it.
   */
  keyOf: (item: Item) => string;
  onSelect: (item: Item) => void;
}

/** A list of workspaces, with a search field if there are many. */
export function SearchableWorkspaces<Item extends { name: string }>({ items, keyOf, onSelect }: Props<Item>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const [found, query, setQuery, isEmpty] = useSearch(items, '', 'name');
  // Every row shares this one element, which is rebuilt only when the theme changes.
  const arrow = useMemo(
    () => (
      <ArrowRightIcon
        width={7}
        height={12}
        fill={isLightTheme ? ColorsMaterialPalette.grey[150] : colors.icon.onSurface}
      />
    ),
    [colors, isLightTheme],
  );

  // Five items show no search field, six do. The notice needs a query as well as an empty result,
  // so an empty list that nobody searched stays blank. The bottom inset is padding inside the
  // scrolled content and keeps the last row clear of the system bar.
  return (
    <>
      {items.length > MOST_WITHOUT_SEARCH ? (
        <View style={styles.search}>
          <SearchInput
            value={query}
            onInputChange={setQuery}
            placeholder={t('account-list.search-placeholder')}
          />
        </View>
      ) : null}
      {query && isEmpty ? (
        <NoSearchResults isMarginTop />
      ) : (
        <FlatList
          data={found}
          keyExtractor={keyOf}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ paddingBottom: bottom }}
          renderItem={({ item }) => (
            <ActionItem label={item.name} rightComponent={arrow} onPress={() => onSelect(item)} />
          )}
        />
      )}
    </>
  );
}

const useStyles = makeStyles(() => ({ search: { marginBottom: 8 } }));
