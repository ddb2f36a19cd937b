/*
 * Lists the countries that match the query as rows of a radio group and reports the code of the
 * pressed one. The parent owns both the query and the selection. An optional first row stands for
 * no fixed country and reports an empty string; it is hidden during a search.
 */
import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { allCountries, type Country } from '@/model/fields/allCountries';
import { createMatcher } from '@/utils/search';
import { useSearch } from '@/utils/useSearch';
import { NoSearchResults } from '../feedback/NoSearchResults';
import { FixedRowList } from '../lists/FixedRowList';
import { RoundBox } from '../lists/RoundBox';
import { CHOICE_ROW_HEIGHT, ChoiceRow } from '../sheets/ChoiceRow';
import { CountryView } from './CountryView';

type Props = {
  query: string;
  /** A country code, or an empty string for the country of whoever fills in the field. */
  selectedCountry: string;
  /**
   * The row counts as selected while `selectedCountry` is empty.
   */
  hasDefaultRow: boolean;
  color: string;
  onSelect: (code: string) => void;
};

function findCountries(countries: Country[], query: string): Country[] {
  // The matcher is built once for the query and then applied to the whole list.
  const matches = createMatcher(query);
  // The rows show "+49".
  return countries.filter(({ name, native, phone }) => matches(name, native, `+${phone}`));
}

export function CountryList({ query, selectedCountry, hasDefaultRow, color, onSelect }: Props) {
  const { t } = useTranslation();
  const [countries, , setQuery] = useSearch(allCountries, query, undefined, findCountries);
  // The search has a query state of its own, so later changes of the prop have to be handed on to
  // it.
  useEffect(() => setQuery(query), [query, setQuery]);
  const defaultLabel = t('field-types.phone.defaults.placeholder');

  // Codes are compared in upper case, so "de" selects the row "DE". The start row is looked up in
  // the full list, not in the matches, and is -1 for a code that is not in it.
  return (
    <FixedRowList
      role="radiogroup"
      data={countries}
      keyExtractor={({ value }) => value}
      rowHeight={CHOICE_ROW_HEIGHT}
      startRow={allCountries.findIndex(({ value }) => value === selectedCountry.toUpperCase())}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={<NoSearchResults isMarginTop />}
      ListHeaderComponent={
        hasDefaultRow && !query ? (
          <ChoiceRow
            title={defaultLabel}
            hasFixedHeight
            isSelected={!selectedCountry}
            color={color}
            onPress={() => onSelect('')}
          >
            <CountryView isDefaultView icon={selectedCountry ? null : <RoundBox selected color={color} />} />
          </ChoiceRow>
        ) : undefined
      }
      renderItem={({ item: { value, name, native, phone, emoji } }) => (
        <ChoiceRow
          testID={`item-country-${value}`}
          title={name}
          hasFixedHeight
          isSelected={selectedCountry.toUpperCase() === value}
          color={color}
          onPress={() => onSelect(value)}
        >
          <CountryView
            countryFlag={emoji}
            countryName={name}
            countryOriginName={native === name ? undefined : native}
            countryPhoneCode={phone}
            icon={<RoundBox selected={selectedCountry.toUpperCase() === value} color={color} />}
          />
        </ChoiceRow>
      )}
    />
  );
}
