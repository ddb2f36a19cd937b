/*
 * Lets the user choose the country whose code is stored as `default_country`. Pressing the
 * dropdown opens the picker through the field store, not through state kept here, and the choice
 * comes back through `setValue`. Dropdown and picker both show the country looked up from the
 * stored code, so they agree.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { findCountry } from '@/model/fields/allCountries';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { CountryView } from '@/ui/phones/CountryView';
import { DefaultPhoneEditor } from '@/ui/phones/DefaultPhoneEditor';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useSetting } from '../controls/useSetting';
import { DefaultEditor } from './DefaultEditor';

/** The country of new phone numbers; none for that of the member who enters them. */
export const PhoneFieldDefaults = observer(function PhoneFieldDefaults() {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [code, setCode] = useSetting('default_country', '');
  // When no country is found, the dropdown takes its default view and the picker gets '' as its
  // selection. A native name equal to the name is left out, so that it does not appear twice.
  const country = findCountry(code);
  return (
    <DefaultEditor label={t('field-types.phone.defaults.label')}>
      <Dropdown
        testID="phone-default-container"
        arrowColor={adaptiveSolutionColor}
        onPress={() => fieldStore.handleFieldEditModal(Modal.defaultPhoneEditor)}
      >
        <CountryView
          shouldShowTogether
          isDefaultView={!country}
          countryFlag={country?.emoji}
          countryName={country?.name}
          countryOriginName={country?.native === country?.name ? undefined : country?.native}
          countryPhoneCode={country?.phone}
        />
      </Dropdown>
      <DefaultPhoneEditor
        shouldShowDefaultSelected
        selectedDefaultCountry={country?.value ?? ''}
        setValue={(chosen) => {
          // Choosing the selected country again writes nothing. Both sides use '' for no country,
          // so choosing none when none is set is no change either.
          if (chosen !== (country?.value ?? '')) setCode(chosen);
        }}
      />
    </DefaultEditor>
  );
});
