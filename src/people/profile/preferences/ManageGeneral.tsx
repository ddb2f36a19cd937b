/*
 * Shows the chosen language and locale as two rows, each of which opens its own searchable sheet.
 * A choice goes into `userPreferencesStore`, and the observer renders the rows again from there.
 * Choosing is separate from saving: `useGeneralPreferences` supplies the save function and whether
 * there is something to save, and the header gets both.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { LanguageModel } from '@/model/people/UserPreferencesModel';
import { useStores } from '@/stores/useStores';
import { useModalState } from '@/ui/hooks/useModalState';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { useHeaderSave } from '../useHeaderSave';
import { LocaleInput } from './LocaleInput';
import { getLocaleSubtitle, getLocaleTexts } from './localeTexts';
import { PreferenceModal } from './PreferenceModal';
import { useGeneralPreferences } from './useGeneralPreferences';

const useStyles = makeStyles(() => ({ screen: { ...centredContent, flex: 1, padding: 16 } }));

/**
 * Declared outside of the component to stay the same function between renders, which the search in
 * `PreferenceModal` requires.
 */
const getLanguageText = ({ label }: LanguageModel) => [label];

/** The language of the interface, and the formats of dates, times and money. */
export const ManageGeneral = observer(function ManageGeneral() {
  const { t } = useTranslation();
  const styles = useStyles();
  // The store's setters are handed to the sheets as plain functions, so they must work when called
  // without the store in front.
  const { userPreferencesStore: store } = useStores();
  // Read while rendering, so that the observer notices when another entry is selected.
  const { preferences, selectedLanguage, selectedLocale } = store;
  const [isLanguageOpen, setIsLanguageOpen] = useModalState(false);
  const [isLocaleOpen, setIsLocaleOpen] = useModalState(false);
  const { isPreferencesChanged, saveUserPreferences } = useGeneralPreferences();

  // Runs on each render, and so passes on the present state of the changes and the present save
  // function.
  useHeaderSave(t('common.save'), isPreferencesChanged, saveUserPreferences);

  return (
    <View style={styles.screen}>
      <LocaleInput
        title={t('manage.general.language')}
        value={selectedLanguage.label}
        handlePress={() => setIsLanguageOpen(true)}
      />
      <LocaleInput
        title={t('manage.general.locale')}
        value={getLocaleTexts(selectedLocale).join(', ')}
        handlePress={() => setIsLocaleOpen(true)}
      />
      <PreferenceModal
        title={t('manage.general.language')}
        isOpen={isLanguageOpen}
        onClose={() => setIsLanguageOpen(false)}
        entries={preferences.languages}
        selected={selectedLanguage}
        getSearchedTexts={getLanguageText}
        onSelect={store.setSelectedLanguage}
      />
      <PreferenceModal
        title={t('manage.general.locale')}
        isOpen={isLocaleOpen}
        onClose={() => setIsLocaleOpen(false)}
        entries={preferences.locales}
        selected={selectedLocale}
        getSubtitle={getLocaleSubtitle}
        getSearchedTexts={getLocaleTexts}
        onSelect={store.setSelectedLocale}
      />
    </View>
  );
});
