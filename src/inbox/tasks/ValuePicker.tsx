/*
 * Renders a sheet with a header, an optional search field and a list in which one row can be
 * chosen. The state stays with the caller: the current value, the choices and the query come in as
 * props, and a new value goes out through `onChange` before the sheet navigates back. The choices
 * are shown as given, so a caller that passes `search` must also filter them by the query.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { FlashList } from '@/platform/FlashList';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { RoundBox } from '@/ui/lists/RoundBox';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

export interface PickerChoice<Value> {
  /**
   * Compared with the current value by `===`, so null can be a choice like any other and is
   * selected while the current value is null.
   */
  value: Value;
  title: string;
  /** Shown in place of the title. */
  face?: ReactNode;
}

interface Props<Value> {
  title: string;
  choices: readonly PickerChoice<Value>[];
  value: Value;
  /** Only called when the value has changed; the sheet closes by itself. */
  onChange: (value: Value) => void;
  /**
   * Its presence shows the search field. While the query is not empty, an empty list shows "no
   * results" instead of the placeholder.
   */
  search?: { query: string; setQuery: (query: string) => void };
  /**
   * Its presence puts the clear button into the header. Pressing that calls this and not
   * `onChange`, and then closes the sheet.
   */
  onClear?: () => void;
  /** Shown while there are no choices yet. */
  placeholder?: ReactElement;
}

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { flex: 1 },
  face: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 12 },
}));

/** A sheet to choose one value from a list. */
export function ValuePicker<Value extends string | null>({
  title,
  choices,
  value: current,
  onChange,
  search,
  onClear,
  placeholder,
}: Props<Value>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { colors } = useTheme().currentTheme;
  // Added to the padding below the last row, to keep it clear of the system's area: an inset of 34
  // gives 42.
  const { bottom } = useSafeAreaInsets();
  return (
    <View testID="value-picker" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={title}
        headerColor={colors.main.primary}
        leftComponent={onClear ? 'clear' : 'none'}
        onCancel={() => {
          onClear?.();
          navigation.goBack();
        }}
        rightComponent="none"
      />
      {search ? (
        <View style={styles.search}>
          <SearchInput
            value={search.query}
            onInputChange={search.setQuery}
            placeholder={t('common.search')}
          />
        </View>
      ) : null}
      <HeaderDivider />
      <FlashList
        data={choices}
        extraData={current}
        keyExtractor={keyFromTop(({ value }) => String(value))}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={{ paddingTop: 8, paddingBottom: 8 + bottom }}
        ListEmptyComponent={search?.query ? <NoSearchResults isMarginTop /> : placeholder}
        renderItem={({ item: { value, title: name, face } }) => {
          // Depends on `current`, which is not part of `data`. The list therefore also gets it as
          // `extraData`; without that, rows could keep an outdated mark.
          const isSelected = value === current;
          return (
            <ChoiceRow
              title={name}
              isSelected={isSelected}
              color={colors.main.primary}
              onPress={() => {
                // Tapping the selected row still closes the sheet, but reports nothing.
                if (!isSelected) onChange(value);
                navigation.goBack();
              }}
            >
              {face ? (
                <>
                  <View style={styles.face}>{face}</View>
                  <RoundBox selected={isSelected} color={colors.main.primary} />
                </>
              ) : undefined}
            </ChoiceRow>
          );
        }}
      />
    </View>
  );
}
