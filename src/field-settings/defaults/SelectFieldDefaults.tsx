/*
 * Edits the defaults of single and multiple select fields, each with a dropdown that shows the
 * chosen values and a sheet that lists the choices. They differ in when they store: a single
 * choice is written on press and closes the sheet, while multiple choices collect in a draft until
 * the header's done action. The dropdown and the list are shared, and both read the choices from
 * the current settings.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { getChosen } from '@/fields/choices';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { hasLabel, singleSelectNoChoice } from '@/model/fields/newChoice';
import { DefaultValueItem } from '@/ui/choices/DefaultValueItem';
import { SingleSelectField } from '@/ui/choices/SingleSelectField';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { GrowingList } from '@/ui/lists/GrowingList';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual, toggleValue } from '@/utils/lists';
import { DefaultEditor } from './DefaultEditor';
import { SearchedChoices } from './SearchedChoices';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/**
 * One array for all renders. A literal `[]` as the fallback would be new each time, and the
 * `useMemo` in `ChoiceList` would never keep its result.
 */
const noChoices: readonly ChoiceModel[] = [];

const useStyles = makeStyles(({ colors }) => ({
  values: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  value: { maxWidth: '100%' },
  placeholder: { color: colors.texts.labelGray },
}));

export function SingleSelectFieldDefaults() {
  const { t } = useTranslation();
  const [value, setValue] = useDefaultValue('');
  // Read as a list, the form that the dropdown takes. The sheet needs a single value, so it gets
  // the first entry, or '' if there is none.
  const chosen = getChosen(value);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <DefaultEditor label={titleCase(t('single-select.default-value'))}>
      <SelectValuePlaceholder
        values={chosen}
        placeholder={t('single-select.select-value')}
        onPress={() => setIsOpen(true)}
      />
      <FormSheetModal isVisible={isOpen} onClose={() => setIsOpen(false)}>
        <ModalHeader
          hasTopBar
          title={t('single-select.default-value')}
          leftComponent="none"
          rightComponent="none"
        />
        <ChoiceList
          hasNoChoice
          selected={chosen[0] ?? ''}
          onPress={(choice) => {
            setIsOpen(false);
            // Stores the value alone, not the whole choice. The option for no choice passes
            // through here as well, so clearing is an ordinary write of that option's value.
            setValue(choice.value);
          }}
        />
      </FormSheetModal>
    </DefaultEditor>
  );
}

export function MultipleSelectFieldDefaults() {
  const { t } = useTranslation();
  const [values, setValues] = useDefaultValue<readonly unknown[]>([]);
  // Undefined means that the sheet is closed, while an empty array is an open sheet with nothing
  // selected. The stored values stay as they are while the user toggles.
  const [draft, setDraft] = useState<string[]>();
  // Used three times: for the dropdown, as the first draft when the sheet opens, and to tell
  // whether the draft has changes.
  const stored = getChosen(values);
  // Dropping the draft closes the sheet and discards the toggles that were not stored.
  const close = () => setDraft(undefined);
  return (
    <DefaultEditor label={t('multiple-select.default-values')}>
      <SelectValuePlaceholder
        values={stored}
        placeholder={t('multiple-select.select-values')}
        onPress={() => setDraft(stored)}
      />
      <FormSheetModal
        isVisible={draft !== undefined}
        onClose={close}
        hasChanges={draft !== undefined && !isEqual(draft, stored)}
      >
        <ModalHeader
          hasTopBar
          title={t('multiple-select.default-values')}
          titleTextTransform="none"
          leftComponent="title"
          rightComponent="done"
          rightComponentAction={() => setValues(draft ?? [])}
          onClose={close}
        />
        <ChoiceList
          selected={draft ?? []}
          onPress={(choice) => setDraft(toggleValue(draft ?? [], choice.value))}
        />
      </FormSheetModal>
    </DefaultEditor>
  );
}

type PlaceholderProps = { values: readonly string[]; placeholder: string; onPress: () => void };

/** The chosen values as the field shows them. */
const SelectValuePlaceholder = observer(function SelectValuePlaceholder({
  values,
  placeholder,
  onPress,
}: PlaceholderProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const settings = useCurrentSettings();
  // Values without a choice in the settings are not shown. With "a" and "b" stored and only "b"
  // among the choices, one value appears; with neither, the placeholder does. The stored default
  // is not changed by this.
  const known = values.filter((value) => settings.choices?.some((choice) => choice.value === value));
  return (
    <Dropdown testID="single-select-default-field" arrowColor={adaptiveSolutionColor} onPress={onPress}>
      {known.length > 0 ? (
        <View style={styles.values}>
          <GrowingList>
            {known.map((value) => (
              <SingleSelectField key={value} fieldValue={value} params={settings} style={styles.value} />
            ))}
          </GrowingList>
        </View>
      ) : (
        <MediumFont style={styles.placeholder}>{placeholder}</MediumFont>
      )}
    </Dropdown>
  );
});

type ChoiceListProps = {
  /** With the option that clears the default. */
  hasNoChoice?: boolean;
  /**
   * One value for a single select, a list for a multiple select.
   */
  selected: string | readonly string[];
  onPress: (choice: ChoiceModel) => void;
};

const ChoiceList = observer(function ChoiceList({ hasNoChoice = false, selected, onPress }: ChoiceListProps) {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { choices = noChoices } = useCurrentSettings();
  // Choices without a label are not offered. The clearing option comes first: with `hasNoChoice`,
  // two labelled choices give three rows.
  const offered = useMemo(
    () => [...(hasNoChoice ? [singleSelectNoChoice] : []), ...choices.filter(hasLabel)],
    [hasNoChoice, choices],
  );
  // The inline `renderChoice` is a new function on each render, so a changed `selected` reaches
  // the rows through the list's `extraData`. Wrapping it in a callback that omits `selected` would
  // leave old marks in place.
  return (
    <SearchedChoices
      choices={offered}
      renderChoice={(choice) => (
        <DefaultValueItem
          choice={choice}
          selectedChoices={selected}
          onPress={onPress}
          primaryColor={adaptiveSolutionColor}
        />
      )}
    />
  );
});
