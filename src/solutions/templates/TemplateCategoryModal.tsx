/*
 * Offers the template categories in a sheet, grouped into sections and with a search of their own.
 * The outer component draws the frame and passes the choice through; the inner one reads
 * categories and groups from the store, builds the sections and filters them by the debounced
 * text. A press reports the category's id to the parent, which also decides whether the sheet is
 * open.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { SectionList, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider, ThinDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { categoryFeaturedType, makeCategorySections, searchCategories } from './templateFilters';
import { TemplateHeaderItem, TemplateItem } from './TemplateItem';

interface Props {
  isModalVisible: boolean;
  selectedCategory: string;
  onCategorySelected: (category: string) => void;
  onClose: () => void;
}

const SEARCH_DELAY = 500;

const useStyles = makeStyles(() => ({
  search: { padding: 16 },
  list: { flex: 1 },
  content: { paddingBottom: 32 },
}));

/**
 * `choice` gathers the selected category and its callback, which go on to the list untouched.
 * Choosing does not close the sheet here; the parent has to do that in its callback.
 */
export function TemplateCategoryModal({ isModalVisible, onClose, ...choice }: Props) {
  const { t } = useTranslation();
  const { main } = useTheme().currentTheme.colors;
  return (
    <FormSheetModal
      testID="selected-template"
      isVisible={isModalVisible}
      onClose={onClose}
      closeOnSwipe={false}
    >
      <ModalHeader
        title={t('categories.modal.title')}
        rightComponent="none"
        hasTopBar
        headerColor={main.primary}
        onCancel={onClose}
      />
      <HeaderDivider />
      <Categories {...choice} />
    </FormSheetModal>
  );
}

type CategoriesProps = Pick<Props, 'selectedCategory' | 'onCategorySelected'>;

const Categories = observer(function Categories({ selectedCategory, onCategorySelected }: CategoriesProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { templateCategories, templateGroups } = useStores().solutionTemplateStore;
  const [search, setSearch] = useState('');
  // Translated outside the memo and listed among its dependencies, so a change of language
  // rebuilds the sections with the new title.
  const otherTitle = t('categories.modal.other');
  const settledSearch = useDebounce(search, SEARCH_DELAY);
  // The sections are built first and searched afterwards, so the text applies to the finished
  // groups, the one for other categories included.
  const sections = useMemo(
    () =>
      searchCategories(makeCategorySections(templateCategories, templateGroups, otherTitle), settledSearch),
    [templateCategories, templateGroups, otherTitle, settledSearch],
  );
  // Shared by the featured row and the category rows, so all of them compare with the same id and
  // report to the same callback.
  const selection = { selectedItem: selectedCategory, onSelectedItem: onCategorySelected };

  // The featured row is not part of the sections, so the search does not filter it. It stays while
  // at least one section is left, and with none it makes way for the placeholder. The search field
  // is in the list's header in both cases, so the text can still be changed when nothing is found.
  // Taps are handled while the keyboard is open, so a category can be chosen with one press.
  return (
    <SectionList
      sections={sections}
      keyExtractor={(category) => category.id}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <>
          <View style={styles.search}>
            <SearchInput
              value={search}
              onInputChange={setSearch}
              placeholder={t('account-list.search-placeholder')}
            />
          </View>
          {sections.length > 0 ? (
            <TemplateItem id={categoryFeaturedType} title={t('categories.modal.featured')} {...selection} />
          ) : null}
        </>
      }
      ListEmptyComponent={<NoSearchResults isMarginTop />}
      renderSectionHeader={({ section }) => (
        <>
          <ThinDivider />
          <TemplateHeaderItem title={section.title} />
        </>
      )}
      renderItem={({ item }) => <TemplateItem id={item.id} title={item.name} withPadding {...selection} />}
    />
  );
});
