/*
 * Shows the default date as a title in a dropdown and opens a picker to change it. The title comes
 * from the stored text, the user's locale and the field's date format. The picker gets the same
 * text, and what it sets goes straight into the form, from which the title is made anew.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DefaultDatePicker } from './DefaultDatePicker';
import { DefaultEditor } from './DefaultEditor';
import { getDefaultValueTitle } from './getDefaultValueTitle';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/** The default of date and due date fields: a day, or one that is counted from the day when a record is created. */
export const DateFieldDefaults = observer(function DateFieldDefaults() {
  const { t } = useTranslation();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { display_format: format } = useCurrentSettings();
  // Null stands for no default. The title and the picker want a text, so the value goes through
  // plainText first, while the picker may hand null back.
  const [value, setValue] = useDefaultValue<string | null>(null);
  // The picker is rendered while closed too; this only switches its visibility.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <DefaultEditor label={t('field-types.date.defaults.label')}>
      <Dropdown
        testID="default-date-dropdown"
        arrowColor={adaptiveSolutionColor}
        onPress={() => setIsOpen(true)}
      >
        <MediumFont testID="default-date-label">
          {getDefaultValueTitle(plainText(value), selectedLocale, format)}
        </MediumFont>
      </Dropdown>
      <DefaultDatePicker
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        value={plainText(value)}
        onDefaultDateSet={setValue}
      />
    </DefaultEditor>
  );
});
