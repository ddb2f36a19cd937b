/*
 * Shows a searchable sheet in which one name of a list can be picked. The query narrows the
 * entries through findEntries, the rows are drawn from the narrowed list, and a press hands the
 * row's name to the parent before the sheet closes. The parent owns the visibility and the
 * selected name; only the query is kept here.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { createMatcher } from '@/utils/search';
import { useSearch } from '@/utils/useSearch';
import { NoSearchResults } from '../feedback/NoSearchResults';
import { FixedRowList } from '../lists/FixedRowList';
import { CHOICE_ROW_HEIGHT, ChoiceRow } from '../sheets/ChoiceRow';
import { ChoiceSheet } from '../sheets/ChoiceSheet';
import { useTheme } from '../theme/useTheme';

interface Entry {
  name: string;
  /** A country's name in its own language. */
  native?: string;
}

interface Props {
  isVisible: boolean;
  onClose: () => void;
  selectedValue: string;
  onSelectedValue: (name: string) => void;
  title?: string;
  dataList?: readonly Entry[];
}

/** A longer list keeps its height while it is filtered. */
const LONG_LIST = 10;
/**
 * One shared array, so that a missing dataList keeps the same identity from render to render. A
 * fresh [] as the default would look like a new list to code that compares by reference.
 */
const noEntries: Entry[] = [];

/**
 * The matcher is built once per query and gets both names of an entry; native is undefined for an
 * entry without one.
 */
function findEntries(entries: Entry[], query: string): Entry[] {
  const matches = createMatcher(query);
  return entries.filter(({ name, native }) => matches(name, native));
}

/** The list of options, with a search field. */
export function SelectedFormControlModal(props: Props) {
  const { isVisible, onClose, selectedValue, onSelectedValue, title = '', dataList = noEntries } = props;
  const { t } = useTranslation();
  const { link } = useTheme().currentTheme.colors.texts;
  const [found, query, setQuery] = useSearch(dataList as Entry[], '', undefined, findEntries);
  // Counted in the filtered rows, not in dataList, because startRow refers to the rows on screen.
  // It is -1 when nothing is selected or the filter hides the selected name.
  const selectedIndex = found.findIndex(({ name }) => name === selectedValue);

  // The query is state of this component rather than of the sheet, so it is emptied here;
  // otherwise the next opening could start with the old filter.
  const close = () => {
    setQuery('');
    onClose();
  };

  return (
    <ChoiceSheet
      hasOwnList
      testID="selected-form-modal"
      isVisible={isVisible}
      onClose={close}
      title={title}
      headerColor={link}
      search={{ query, setQuery, placeholder: t('common.search') }}
      isFullHeight={dataList.length > LONG_LIST}
      tabletHeight={560}
    >
      <FixedRowList
        role="radiogroup"
        data={found}
        keyExtractor={({ name }, index) => `${name}-${index}`}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<NoSearchResults isMarginTop hasQuery={query !== ''} />}
        rowHeight={CHOICE_ROW_HEIGHT}
        startRow={selectedIndex}
        renderItem={({ item: { name } }) => (
          <ChoiceRow
            testID={`${name}-selected-item`}
            title={name}
            hasFixedHeight
            isSelected={name === selectedValue}
            color={link}
            onPress={() => {
              onSelectedValue(name);
              close();
            }}
          />
        )}
      />
    </ChoiceSheet>
  );
}
