import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { allCountries } from '@/model/fields/allCountries';
import { CountryList } from '@/ui/phones/CountryList';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  isVisible: boolean;
  /** The English name of the country, which addresses store. */
  value: string;
  onClose: () => void;
  onChange: (country: string) => void;
};

/** The list of countries; the selection is applied on "Done". */
export const CountriesModal = observer(function CountriesModal({
  isVisible,
  value,
  onClose,
  onChange,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [query, setQuery] = useState('');
  const [chosen, setChosen] = useState<string>();
  const current = allCountries.find(({ name }) => name === value)?.value ?? '';

  const close = () => {
    setQuery('');
    setChosen(undefined);
    onClose();
  };
  const finish = () => {
    const country = allCountries.find(({ value: code }) => code === chosen);
    if (country) onChange(country.name);
    close();
  };
  return (
    <ChoiceSheet
      hasOwnList
      testID="counties-modal"
      isVisible={isVisible}
      hasChanges={chosen !== undefined && chosen !== current}
      onClose={close}
      title={t('field-types.address.choose-country')}
      header={{ leftComponent: 'none', rightComponent: 'done', rightComponentAction: finish }}
      search={{ query, setQuery, placeholder: t('common.search') }}
    >
      <CountryList
        query={query}
        selectedCountry={chosen ?? current}
        hasDefaultRow={false}
        color={adaptiveSolutionColor}
        onSelect={setChosen}
      />
    </ChoiceSheet>
  );
});
