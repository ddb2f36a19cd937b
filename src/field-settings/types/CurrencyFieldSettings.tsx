/*
 * Edits the currency, the precision and a few options of an amount, with an example amount on top.
 * The registry supplies the currencies and the member's locale the first suggestion; the chosen
 * code is stored, and its full entry is looked up again on each render. The selection below is a
 * separate component that holds only its search text and whether its sheet is open, and reports a
 * choice back as a code.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { displayedValue } from '@/fields/autoNumber';
import { getCurrencyName } from '@/fields/getCurrencyName';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { CurrencyModel } from '@/model/fields/FieldsRegistryEntry';
import { useStores } from '@/stores/useStores';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { FixedRowList } from '@/ui/lists/FixedRowList';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { createMatcher } from '@/utils/search';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { NegativeSetting } from '../controls/NegativeSetting';
import { PrecisionSetting } from '../controls/PrecisionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

/**
 * Also the index into displayedValue for the example, so it has to be a position that exists
 * there.
 */
const PRECISION = 2;
const ROW_HEIGHT = 56;
/**
 * One shared empty list, so that a registry without currencies does not produce a new array on
 * each render.
 */
const noCurrencies: readonly CurrencyModel[] = [];

/**
 * Gives "$ - USD" for a currency with the sign $ and the code USD.
 */
const displayCurrency = ({ sign, code }: CurrencyModel) => `${sign} - ${code}`;

export const CurrencyFieldSettings = observer(function CurrencyFieldSettings() {
  const { t } = useTranslation();
  const { fieldsRegistryStore, userPreferencesStore } = useStores();
  const currencies = fieldsRegistryStore.fieldsRegistry.currencyfield?.currencies ?? noCurrencies;
  const find = (code: string | undefined) => currencies.find((currency) => currency.code === code);
  // The currency of the member's locale comes first, then the US dollar, then whatever the list
  // begins with. With an empty list this is undefined, and only the code 'USD' remains as the
  // standard.
  const local = find(userPreferencesStore.selectedLocale.currency_code) ?? find('USD') ?? currencies[0];
  const [code, setCode] = useSetting('currency', local?.code ?? 'USD');
  const { precision, separator = true } = useSettings();
  // Undefined when the stored code is not in the registry. The selection then shows no currency,
  // while the example falls back to the sign of the local one, or to no sign at all.
  const currency = find(code);
  const sign = (currency ?? local)?.sign ?? '';
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center' }}>
        <TextFormat>{`${sign}1${separator ? ',' : ''}${displayedValue[precision ?? PRECISION]}`}</TextFormat>
      </DisplayFormatBox>
      <CurrencySelection currencies={currencies} selected={currency} onSelect={setCode} />
      <PrecisionSetting standard={PRECISION} sign={sign} />
      <Label>{t('field-types.text.settings.options')}</Label>
      <NegativeSetting label={t('field-types.number.settings.negative')} />
      <SwitchSetting name="required" label={t('field-types.number.settings.required')} />
    </SettingsWrapper>
  );
});

/**
 * The component below is a constant that is defined after its first mention. This works because
 * CurrencyFieldSettings uses it only when it renders, after the whole module has been loaded.
 */
interface SelectionProps {
  currencies: readonly CurrencyModel[];
  /**
   * Has to be an object from currencies itself, not a copy: the list finds its starting row and
   * marks the chosen row by identity.
   */
  selected: CurrencyModel | undefined;
  onSelect: (code: string) => void;
}

/** The chosen currency, and the searchable list of all. */
const CurrencySelection = observer(function CurrencySelection({
  currencies,
  selected,
  onSelect,
}: SelectionProps) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  // The list and its rows have to get the same height, as the list is told the height and does not
  // take it from the row. With a font scale of 1.5 a row is 84 high.
  const rowHeight = ROW_HEIGHT * useFontScale();
  const [isOpen, setIsOpen] = useState(false);
  // The key of the list depends only on whether there is a search text. The list is therefore
  // rebuilt at the first letter and when the text is cleared, but not at each letter between.
  const [search, setSearch] = useState('');
  const matches = createMatcher(search);
  // The name is searched both as getCurrencyName gives it and as the plain text of the registry,
  // next to the code and the sign, so "USD" and "$" each lead to the dollar.
  const found = currencies.filter((currency) =>
    matches(getCurrencyName(currency), plainText(currency.name), currency.code, currency.sign),
  );
  const name = selected ? getCurrencyName(selected) : '';
  const title = t('field-types.currency.settings.currency-selection');
  return (
    <>
      <DisplayFormatBox fullWidth label={title}>
        <Dropdown
          testID="currency-selection-btn"
          accessibilityLabel={`${title}, ${name}`}
          arrowColor={color}
          onPress={() => {
            // Clears the last search before the sheet opens, so that the list can begin at the
            // chosen currency. While there is a search text it begins at the first row.
            setSearch('');
            setIsOpen(true);
          }}
          style={{ flex: 1 }}
        >
          <TextFormat>{selected ? `${displayCurrency(selected)}  ${name}` : ''}</TextFormat>
        </Dropdown>
      </DisplayFormatBox>
      <ChoiceSheet
        hasOwnList
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        title={t('field-types.currency.defaults.picker-title')}
      >
        <View style={{ padding: 16 }}>
          <SearchInput value={search} onInputChange={setSearch} placeholder={t('common.search')} />
        </View>
        <FixedRowList
          // A list that was scrolled would not show its first results.
          key={search && 'found'}
          role="radiogroup"
          data={found}
          keyExtractor={({ code }) => code}
          keyboardShouldPersistTaps="handled"
          rowHeight={rowHeight}
          startRow={search || !selected ? 0 : found.indexOf(selected)}
          renderItem={({ item }) => (
            <ChoiceRow
              testID="modal-list-item"
              title={displayCurrency(item)}
              subtitle={getCurrencyName(item)}
              height={rowHeight}
              isSelected={item === selected}
              color={color}
              onPress={() => {
                onSelect(item.code);
                setIsOpen(false);
              }}
            />
          )}
        />
      </ChoiceSheet>
    </>
  );
});
