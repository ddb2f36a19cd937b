/*
 * Lets the member browse the templates by category or search them by text, and open one as a
 * preview. The screen holds the category, the search text and whether the search is open; the
 * header button opens the search, which then takes the place of the category row. The inner list
 * derives what it shows from these three and the templates in the store. A press on a card opens
 * its preview, and an empty list offers a blank solution instead. Leaving the library ends any
 * preview.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { KeyboardAvoidingView } from '@/platform/KeyboardAvoidingView';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { SearchIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { NavigationBack } from '@/ui/navigation/NavigationBack';
import { groundColor } from '@/ui/theme/groundColor';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { useCreateBlankSolution } from '../useCreateBlankSolution';
import { EmptyTemplateSearch } from './EmptyTemplateSearch';
import { SolutionTemplateItem } from './SolutionTemplateItem';
import { TemplateCategoryView } from './TemplateCategoryView';
import { TemplateDataContainer } from './TemplateDataContainer';
import { categoryFeaturedType, filterTemplates } from './templateFilters';
import { TemplateSearchBar } from './TemplateSearchBar';
import { useTemplatePreview } from './useTemplatePreview';

const SEARCH_DELAY = 500;

/**
 * On a tablet each card has 6 on either side and the row reaches out by the same 6. So the outer
 * cards keep the 16 of the content (16 - 6 + 6), and the gap between two cards is 6 + 6 = 12.
 */
const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: groundColor(theme) },
  content: { flexGrow: 1, padding: 16 },
  centred: { justifyContent: 'center' },
  line: { marginHorizontal: -6 },
  card: {
    width: theme.isTablet ? '50%' : '100%',
    paddingHorizontal: theme.isTablet ? 6 : 0,
    paddingBottom: 12,
  },
}));

/** The library of solution templates. */
export const SolutionTemplateList = observer(function SolutionTemplateList() {
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const [search, setSearch] = useState('');
  // Kept while the search is open, so closing it brings back the category chosen before.
  const [category, setCategory] = useState<string>(categoryFeaturedType);
  const styles = useStyles();
  useTemplateHeader(() => setIsSearchOpen(true));

  // The empty dependencies make this run only when the library unmounts, not when another screen
  // covers it. A preview opened from here can therefore go on above it.
  useEffect(
    () => () => {
      // A cleanup cannot be awaited, so a failure has to be caught here, or it would become an
      // unhandled rejection.
      endTemplatePreview().catch(ErrorReportingService.captureException);
    },
    [],
  );

  return (
    <KeyboardAvoidingView style={styles.screen}>
      {isSearchOpen ? (
        <TemplateSearchBar
          enteredValue={search}
          setSearch={setSearch}
          cancelSearch={() => {
            // Both are reset together. Text left behind would go on filtering the list with no
            // search bar to show why.
            setIsSearchOpen(false);
            setSearch('');
          }}
        />
      ) : null}
      <TemplateDataContainer>
        {isSearchOpen ? null : (
          <>
            <TemplateCategoryView selectedCategory={category} onCategorySelected={setCategory} />
            <ThinDivider />
          </>
        )}
        <Templates category={category} search={search} isSearchOpen={isSearchOpen} />
      </TemplateDataContainer>
    </KeyboardAvoidingView>
  );
});

type TemplatesProps = { category: string; search: string; isSearchOpen: boolean };

const Templates = observer(function Templates({ category, search, isSearchOpen }: TemplatesProps) {
  const styles = useStyles();
  const isTablet = useIsTablet();
  const { bottom } = useSafeAreaInsets();
  const { templates } = useStores().solutionTemplateStore;
  const openPreview = useTemplatePreview();
  const createBlankSolution = useCreateBlankSolution();
  // The text is debounced here, while the search bar gets it at once. Typing stays immediate, and
  // a keystroke alone does not filter the templates again.
  const settledSearch = useDebounce(search, SEARCH_DELAY);
  // `templates` is compared by reference, so a new list must come as a new array to be noticed
  // here.
  const shown = useMemo(
    () => filterTemplates(templates, category, settledSearch),
    [templates, category, settledSearch],
  );
  // A row style is passed only with two columns, since `FlatList` rejects one for a single column.
  // The later bottom padding overrides that of `content`: with an inset of 34 it is 16 + 34 = 50.
  // Content is centred only for a search without results; an empty category keeps its placeholder
  // at the top.
  return (
    <FlatList
      // The number of columns cannot change.
      key={isTablet ? 'tablet' : 'phone'}
      data={shown}
      numColumns={isTablet ? 2 : 1}
      keyExtractor={(template) => template.id}
      keyboardShouldPersistTaps="handled"
      columnWrapperStyle={isTablet ? styles.line : undefined}
      contentContainerStyle={[
        styles.content,
        { paddingBottom: 16 + bottom },
        isSearchOpen && shown.length === 0 && styles.centred,
      ]}
      renderItem={({ item }) => (
        <View style={styles.card}>
          <SolutionTemplateItem
            title={item.name}
            dscr={item.short_description}
            icon={item.logo_icon}
            primaryColor={item.logo_color}
            onPress={() => void openPreview(item)}
          />
        </View>
      )}
      ListEmptyComponent={<EmptyTemplateSearch onEmptyAction={() => void createBlankSolution()} />}
    />
  );
});

/**
 * Puts the back and search buttons into the navigation header. `openSearch` is captured when the
 * effect runs, so it must not depend on values of a later render; a state setter with a constant
 * is fine.
 */
function useTemplateHeader(openSearch: () => void) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  // The same colour goes to both buttons, and it is a dependency of the effect, so a change of
  // theme redraws them.
  const color = isLightTheme ? colors.main.light : colors.main.primary;
  // A layout effect sets the options before the screen is painted, so the header does not first
  // appear without its buttons.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <NavigationBack color={color} onPress={() => navigation.goBack()} />,
      headerRight: () => (
        <Touchable
          accessibilityLabel={t('common.search')}
          hitSlop={12}
          onPress={openSearch}
          style={{ marginRight: 16 }}
        >
          <SearchIcon size={22} fill={color} />
        </Touchable>
      ),
    });
    // oxlint-disable-next-line react/exhaustive-deps -- opening the search needs nothing of later draws
  }, [navigation, color]);
}
