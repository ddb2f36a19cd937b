/*
 * Lays out a modal sheet from top to bottom: header, optional search field, divider and list. It
 * keeps no state: visibility, query and choice belong to the caller, who also filters the rows by
 * the query. Plain rows are put into a scroll view marked as a radio group, while a list that
 * scrolls by itself gets a plain container. The sheet's height depends on the device and on two
 * props, one for phones and one for tablets.
 */
import { Children, type ComponentProps, type ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { SearchInput } from '../inputs/SearchInput';
import { ThinDivider } from '../lists/dividers';
import { GrowingRows } from '../lists/GrowingRows';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { ModalHeader } from './ModalHeader';
import { ModalWrapper } from './ModalWrapper';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  hasChanges?: boolean;
  testID?: string;
  title: string;
  headerColor?: string;
  /**
   * Spread onto the header last, so it can replace the title, the colour, the right component and
   * even `onCancel`, which otherwise calls `onClose`.
   */
  header?: Partial<ComponentProps<typeof ModalHeader>>;
  search?: { query: string; setQuery: (query: string) => void; placeholder: string; testID?: string };
  /** Without it, the sheet fits its list on phones. */
  isFullHeight?: boolean;
  /** "fit" for a sheet that fits its list on tablets too. */
  tabletHeight?: number | 'fit';
  /** The children scroll by themselves, such as a `FlatList`. */
  hasOwnList?: boolean;
  children: ReactNode;
};

/**
 * `minHeight: 0` lets the list become lower than its content on the web too, so that it scrolls
 * inside the sheet instead of stretching it.
 */
const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
}));

/** A sheet with a searchable list to choose from: rows, which it scrolls, or a list of their own. */
export function ChoiceSheet({
  isVisible,
  onClose,
  hasChanges,
  testID,
  title,
  headerColor,
  header,
  search,
  isFullHeight = true,
  tabletHeight = 686,
  hasOwnList = false,
  children,
}: Props) {
  const styles = useStyles();
  const { isTablet } = useTheme().currentTheme;
  const window = useWindowDimensions();
  // An undefined height leaves the sheet to fit its content. By default a tablet gets 686 and a
  // phone the height of the window; `isFullHeight` has no effect on tablets, nor `tabletHeight` on
  // phones.
  const heightOnTablet = tabletHeight === 'fit' ? undefined : tabletHeight;
  return (
    <ModalWrapper
      isVisible={isVisible}
      onClose={onClose}
      hasChanges={hasChanges}
      testId={testID}
      isDefaultPaddings={false}
      isSafeTopInset
      height={isTablet ? heightOnTablet : isFullHeight ? window.height : undefined}
    >
      <ModalHeader
        title={title}
        headerColor={headerColor}
        rightComponent="none"
        onCancel={onClose}
        {...header}
      />
      {search ? (
        <View testID={search.testID} style={styles.search}>
          <SearchInput
            value={search.query}
            onInputChange={search.setQuery}
            placeholder={search.placeholder}
          />
        </View>
      ) : null}
      <ThinDivider />
      {hasOwnList ? (
        <View style={styles.list}>{children}</View>
      ) : (
        <ScrollView role="radiogroup" keyboardShouldPersistTaps="handled" style={styles.list}>
          <GrowingRows>{Children.toArray(children)}</GrowingRows>
        </ScrollView>
      )}
    </ModalWrapper>
  );
}
