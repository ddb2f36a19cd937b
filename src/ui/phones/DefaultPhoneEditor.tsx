import { observer } from 'mobx-react-lite';
import { type ComponentProps, type FC, lazy, Suspense, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { ChoiceSheet } from '../sheets/ChoiceSheet';
import type { CountryList as Countries } from './CountryList';
import { useSheetColor } from './useSheetColor';

const CountryList = lazy(async (): Promise<{ default: FC<ComponentProps<typeof Countries>> }> => {
  // When the chunk cannot be loaded, the list stays empty: an error would crash the app and lose the open
  // form.
  const list = await import('./CountryList').catch(() => undefined);
  return { default: list?.CountryList ?? (() => null) };
});

type Props = {
  /** Receives a country code, or an empty string for the country of whoever fills in the field. */
  setValue: (code: string) => void;
  selectedDefaultCountry: string;
  shouldShowDefaultSelected?: boolean;
  headerColor?: string;
};

/** The country picker; visible while it is the field store's current modal. */
export const DefaultPhoneEditor = observer(function DefaultPhoneEditor({
  setValue,
  selectedDefaultCountry,
  shouldShowDefaultSelected = false,
  headerColor,
}: Props) {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const color = useSheetColor(headerColor);
  const [query, setQuery] = useState('');
  const close = () => {
    setQuery('');
    fieldStore.closeFieldEditModal();
  };
  return (
    <ChoiceSheet
      hasOwnList
      isVisible={fieldStore.fieldEditModal === Modal.defaultPhoneEditor}
      onClose={close}
      title={t('field-types.phone.defaults.default-phone-editor.label')}
      headerColor={color}
      search={{
        query,
        setQuery,
        placeholder: t('field-types.phone.defaults.default-phone-editor.placeholder'),
        testID: 'country-code-search',
      }}
    >
      <Suspense>
        <CountryList
          query={query}
          selectedCountry={selectedDefaultCountry}
          hasDefaultRow={shouldShowDefaultSelected}
          color={color}
          onSelect={(code) => {
            setValue(code);
            close();
          }}
        />
      </Suspense>
    </ChoiceSheet>
  );
});
