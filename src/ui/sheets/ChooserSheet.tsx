import { observer } from 'mobx-react-lite';
import { type ReactElement, type ReactNode, useCallback } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FlashList } from '@/platform/FlashList';
import { createMatcher } from '@/utils/search';
import { useLatest } from '@/utils/useLatest';
import { useSearch } from '@/utils/useSearch';
import { LoadingSpinner } from '../feedback/LoadingSpinner';
import { NoSearchResults } from '../feedback/NoSearchResults';
import { useUnsavedSelection } from '../hooks/useUnsaved';
import { SearchInput } from '../inputs/SearchInput';
import { ThinDivider } from '../lists/dividers';
import { keyFromTop } from '../lists/keyFromTop';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { FormSheetModal } from './FormSheetModal';
import { ModalHeader } from './ModalHeader';

type Props<Item> = {
  testID: string;
  isVisible: boolean;
  title: string;
  items: Item[];
  keyOf: (item: Item) => string;
  /** The text by which a search finds an item. */
  nameOf: (item: Item) => string;
  /** By default only long lists have a search. */
  hasSearch?: boolean;
  renderItem: (item: Item) => ReactElement;
  /** A row before the items, which a search does not hide. */
  firstRow?: ReactElement;
  /** Shown instead of the list, for example while it is loading. */
  placeholder?: ReactNode;
  footer?: ReactNode;
  /** What `onDone` would apply; after a change, the sheet asks before it is closed by accident. */
  selection?: unknown;
  onClose: () => void;
  /** Without it, a press on an item confirms it, so there is no `Done` button. */
  onDone?: () => void;
};

const MOST_ITEMS_WITHOUT_SEARCH = 5;

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingVertical: 8 },
  loader: { marginTop: 48 },
}));

/** A sheet with a list to choose from. The caller holds the selection, and applies it on `Done`. */
export function ChooserSheet<Item>({ testID, isVisible, onClose, ...props }: Props<Item>) {
  return (
    <FormSheetModal testID={testID} isVisible={isVisible} onClose={onClose}>
      {isVisible ? <Chooser {...props} onClose={onClose} /> : null}
    </FormSheetModal>
  );
}

function Chooser<Item>({
  title,
  items,
  keyOf,
  nameOf,
  hasSearch = items.length > MOST_ITEMS_WITHOUT_SEARCH,
  renderItem,
  firstRow,
  placeholder,
  footer,
  selection,
  onClose,
  onDone,
}: Omit<Props<Item>, 'testID' | 'isVisible'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  useUnsavedSelection(selection);
  const getName = useLatest(nameOf);
  const find = useCallback(
    (all: Item[], text: string) => {
      const matches = createMatcher(text);
      return all.filter((item) => matches(getName.current(item)));
    },
    [getName],
  );
  const [found, query, setQuery] = useSearch(items, '', undefined, find);
  return (
    <>
      <ModalHeader
        hasTopBar
        title={title}
        onCancel={onClose}
        rightComponent={onDone ? 'done' : 'none'}
        onClose={onDone}
      />
      {hasSearch ? (
        <View style={styles.search}>
          <SearchInput value={query} onInputChange={setQuery} placeholder={t('common.search')} />
        </View>
      ) : null}
      <ThinDivider />
      <View style={styles.list}>
        {placeholder ?? (
          <FlashList
            data={found}
            // The rows show the selection, which is not part of the items.
            extraData={renderItem}
            keyExtractor={keyFromTop(keyOf)}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
            ListHeaderComponent={firstRow}
            ListEmptyComponent={<NoSearchResults isMarginTop />}
            renderItem={({ item }) => renderItem(item)}
          />
        )}
      </View>
      {footer}
    </>
  );
}

/** Shown while the list is loading. */
export const ChooserLoader = observer(function ChooserLoader() {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return <LoadingSpinner color={adaptiveSolutionColor} style={styles.loader} />;
});
