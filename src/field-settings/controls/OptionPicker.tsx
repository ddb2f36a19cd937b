/*
 * Shows the present choice in a box, and on a press opens a sheet with all options, with a search
 * field for long lists if the caller wants one. The caller owns the value: a press on a row closes
 * the sheet and reports the option through `onChange`, and the new choice appears once it comes
 * back as `value`. Only the open state and the search text live here. For options that others can
 * delete, `useGoneOption` supplies the name of a vanished choice, which is shown as an error below
 * the box.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldParams } from '@/model/fields/FieldParams';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { NoResultsFound } from '@/ui/fields/NoResultsFound';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { KeyboardList } from '@/ui/lists/KeyboardList';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { createMatcher } from '@/utils/search';
import { DisplayFormatBox, TextFormat } from './DisplayFormatBox';
import { Hint } from './SettingTexts';
import { useGoneOption } from './useGoneOption';

/**
 * Options of one group must stand next to each other, because a heading appears wherever the group
 * differs from that of the row before. The groups A, A, B, A would give headings above the first,
 * third and fourth row.
 */
export interface SettingOption<Value> {
  /**
   * Must be unique as text, too, since `String(value)` is the row's key: 1 and "1" would collide.
   */
  value: Value;
  label: string;
  /** How values look with this option; the label stands in for it. */
  sample?: ReactNode;
  icon?: ReactNode;
  /** Explains the label, below it. */
  description?: string;
  /** The heading above the options that have the same one; the search finds it, too. */
  group?: string;
}

export interface OptionPickerProps<Value> {
  /**
   * If no option has this value, no row is selected, and the box shows `preview` or an empty text.
   */
  value: Value | undefined;
  options: readonly SettingOption<Value>[];
  /** Called with another choice than before. */
  onChange: (value: Value) => void;
  /** Above the present choice; "Display Format" unless given. */
  title?: string;
  /** The title of the list; "Choose Format" by default. */
  listTitle?: string;
  /** Shown in place of the chosen option's sample. */
  preview?: ReactNode;
  /** Offers a search once the list is long. */
  isSearchable?: boolean;
  searchPlaceholder?: string;
  /**
   * Dims the box and takes away its press handler, so the list cannot be opened.
   */
  disabled?: boolean;
  /** The setting whose options are tables or fields, which others can delete. */
  deletable?: FieldParams;
  testID: string;
}

const useStyles = makeStyles(({ colors }) => ({
  dropdown: { flex: 1 },
  disabled: { opacity: 0.5 },
  search: { padding: 16 },
  group: {
    marginTop: 12,
    paddingHorizontal: 16,
    textTransform: 'uppercase',
    color: colors.texts.mediumGray,
  },
  noResults: { marginTop: 24 },
  gone: { marginTop: -20, marginBottom: 32 },
}));
/**
 * The number of options from which a searchable list gets its search field: four have none, five
 * have one.
 */
const SEARCHED = 5;

/** Shows the chosen option, and opens the list of all. */
export const OptionPicker = observer(function OptionPicker<Value extends string | number | null>({
  value,
  options,
  onChange,
  title,
  listTitle,
  preview,
  isSearchable = false,
  searchPlaceholder,
  disabled = false,
  deletable,
  testID,
}: OptionPickerProps<Value>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');
  // Counts all options, not the found ones. Otherwise the search field would vanish as soon as the
  // typed text left fewer than five rows.
  const hasSearch = isSearchable && options.length >= SEARCHED;
  const matches = createMatcher(search);
  // Keeps the option objects themselves, so that a row can be compared with `chosen` by identity.
  const found = hasSearch ? options.filter(({ label, group }) => matches(label, group)) : options;
  // Looked up among all options, so a search that hides the chosen row does not change what the
  // box shows.
  const chosen = options.find((option) => option.value === value);
  // Undefined while the choice exists, when `deletable` is not given, and when the value is still
  // the stored one. A name can be given only if the option was seen in this sheet before it
  // disappeared.
  const goneName = useGoneOption(deletable, value, chosen);

  const choose = (option: Value) => {
    setIsOpen(false);
    // Choosing the same option again only closes the sheet. This matters to callers that reset
    // other settings on a change: `PrecisionSetting` clears the default value, which must survive
    // a second press on the present precision.
    if (option !== value) onChange(option);
  };
  return (
    <>
      <DisplayFormatBox fullWidth label={title}>
        <Dropdown
          testID={testID}
          accessibilityLabel={`${title ?? t('display-format.title')}, ${chosen?.label ?? ''}`}
          arrowColor={color}
          onPress={
            disabled
              ? undefined
              : () => {
                  // The search is emptied on opening and not on closing, so each visit starts with
                  // the full list, and the rows stay filtered while the sheet closes.
                  setSearch('');
                  setIsOpen(true);
                }
          }
          style={[styles.dropdown, disabled && styles.disabled]}
        >
          {preview ?? chosen?.sample ?? <TextFormat>{chosen?.label}</TextFormat>}
        </Dropdown>
      </DisplayFormatBox>
      {goneName === undefined ? null : (
        <ErrorText Font={Hint} style={styles.gone}>
          {t('solution-edit.no-longer-available', { $name: goneName })}
        </ErrorText>
      )}
      <ChoiceSheet
        hasOwnList
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        title={listTitle ?? t('choose-format.title')}
        header={{ hasTopBar: true, leftComponent: 'none' }}
        // While searching, the field would move with the number of results.
        isFullHeight={hasSearch}
        tabletHeight={hasSearch ? undefined : 'fit'}
      >
        {hasSearch ? (
          <View style={styles.search}>
            <SearchInput
              value={search}
              onInputChange={setSearch}
              placeholder={searchPlaceholder ?? t('common.search')}
            />
          </View>
        ) : null}
        <KeyboardList
          role="radiogroup"
          data={found}
          extraData={chosen}
          keyExtractor={(option) => String(option.value)}
          ListEmptyComponent={<NoResultsFound style={styles.noResults} />}
          renderItem={({ item: option, index }) => (
            <>
              {option.group && option.group !== found[index - 1]?.group ? (
                <SmallFont style={styles.group}>{option.group}</SmallFont>
              ) : null}
              <ChoiceRow
                title={option.label}
                subtitle={option.description}
                icon={option.icon}
                sample={option.sample}
                isSelected={option === chosen}
                color={color}
                onPress={() => choose(option.value)}
              />
            </>
          )}
        />
      </ChoiceSheet>
    </>
  );
});
