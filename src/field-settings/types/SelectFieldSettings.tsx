/*
 * Edits the choices, display format and control type of single and multiple select fields. Both go
 * through one shared component, which takes whatever differs between them from a table keyed by
 * variant. The choices live in the form under 'choices', and the edit button hands that same form
 * to a separate screen. For a new field, or one stored with choices, an effect keeps at least one
 * choice in the list.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { type UseFormReturn, useFormContext } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { generateChoice, hasLabel } from '@/model/fields/newChoice';
import { CreateFieldScreens } from '@/navigation/routes';
import { Touchable } from '@/ui/buttons/Touchable';
import { SelectChoices } from '@/ui/choices/SelectChoices';
import { SelectDisplayFormat, SelectVariant, SingleSelectControlType } from '@/ui/choices/selectVocabulary';
import { SingleSelectField } from '@/ui/choices/SingleSelectField';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { readableColor } from '@/ui/theme/readableColor';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { OptionSetting } from '../controls/OptionSetting';
import { SegmentSetting } from '../controls/SegmentSetting';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSetting } from '../controls/useSetting';
import { FieldSheetContext } from '../sheet/FieldSheetContext';
import { useFieldHook } from '../useFieldHook';

/**
 * These values are used as computed keys in the tables below, so a format is written the same way
 * in each of them.
 */
const { textOnly, textIcon, coloredPill, pillWithColoredDot } = SelectDisplayFormat;
/**
 * The order inside a variant's controls matters: the segment labels go by position, so the first
 * control gets segment-one and the second segment-two.
 */
const { dropdown, radiobutton, checkbox } = SingleSelectControlType;

/** What sets the two types apart. */
const variants = {
  [SelectVariant.single]: {
    texts: 'single-select.create',
    standardFormat: pillWithColoredDot,
    formats: [pillWithColoredDot, coloredPill, textIcon, textOnly],
    controls: [dropdown, radiobutton],
  },
  [SelectVariant.multiple]: {
    texts: 'multiple-select.create',
    standardFormat: coloredPill,
    formats: [pillWithColoredDot, coloredPill, textOnly],
    controls: [dropdown, checkbox],
  },
};

/**
 * Each format offered by a variant needs an entry here, because the options look up their label by
 * format.
 */
const formatLabels = {
  [pillWithColoredDot]: 'display-format.pill-with-color-dot',
  [coloredPill]: 'display-format.colored-pill',
  [textIcon]: 'display-format.icon-with-text',
  [textOnly]: 'display-format.text-only',
};

export const SingleSelectFieldSettings = () => <SelectSettings variant="single" />;
export const MultipleSelectFieldSettings = () => <SelectSettings variant="multiple" />;

const SelectSettings = observer(function SelectSettings({ variant }: { variant: SelectVariant }) {
  const { t } = useTranslation();
  const { texts, standardFormat, formats, controls } = variants[variant];
  // Read here as well as in the OptionSetting of the same name, because the choice list and the
  // preview need the current format too.
  const displayFormat = String(useSetting('display_format', standardFormat)[0] ?? '');
  const { storedType } = useContext(FieldSheetContext);
  const { fieldType } = useFieldHook();
  // Other clients also store fields without choices: members add them in records. These can be saved without any.
  const needsChoice = !storedType || Boolean(fieldType.params?.choices?.length);
  // The initializer runs once, so the default stays the same generated choice on each render. A
  // new field starts with one choice, a field stored without choices with an empty list.
  const [firstChoices] = useState(() => (needsChoice ? [generateChoice([])] : []));
  // The check passes for an empty list, since every is true when there is nothing to test. That
  // lets a field stored without choices be saved; in the other cases the effect below refills the
  // list.
  const [choices, setChoices, error] = useSetting(
    'choices',
    firstChoices,
    (list) =>
      list.every(hasLabel) ||
      t('validation-errors.required-field', { $fieldName: t('single-select.create.choice') }),
  );
  // Puts a new choice in place when the last one is gone. The false skips validation, so the fresh
  // choice, which has no label yet, does not bring up an error at once.
  useEffect(() => {
    if (needsChoice && choices.length === 0) setChoices([generateChoice([])], false);
  }, [needsChoice, choices, setChoices]);

  // removeEmptyChoice protects the last choice where one is needed: with needsChoice set, 2
  // choices give true and 1 gives false. Without needsChoice it is true for any number, so the
  // list may become empty.
  return (
    <SelectChoices
      choices={choices}
      displayFormat={displayFormat}
      error={error}
      setChoices={setChoices}
      removeEmptyChoice={choices.length > 1 || !needsChoice}
      HeaderActionItemComponent={<EditButton />}
      ListHeaderComponent={
        <OptionSetting
          testID="ss-display-format"
          name="display_format"
          standard={standardFormat}
          // Other clients may have stored a format that this type does not offer.
          preview={<Sample format={displayFormat} label={t(`${texts}.title`)} />}
          options={formats.map((format) => ({
            value: format,
            label: t(formatLabels[format]),
            sample: <Sample format={format} label={t(`${texts}.title`)} />,
          }))}
        />
      }
      ListFooterComponent={
        <>
          <Label mb={8}>{titleCase(t('single-select.create.display-type'))}</Label>
          <SegmentSetting
            testID="select-display-type"
            name="control_type"
            standard={dropdown}
            options={controls.map((value, index) => ({
              value,
              label: t(`${texts}.segment-${index === 0 ? 'one' : 'two'}`),
            }))}
          />
          <Label mt={32} mb={15}>
            {titleCase(t('options.title'))}
          </Label>
          <SwitchSetting name="required" label={t('field-types.text.settings.required')} />
          <SwitchSetting name="new_choices_allowed" standard label={t('params.new_choices_allowed')} />
        </>
      }
    />
  );
});

/**
 * Text only has no entry, so its sample gets an undefined colour.
 */
const sampleColors: Readonly<Record<string, string>> = {
  [pillWithColoredDot]: '#FCB32A',
  [coloredPill]: '#A062D9',
  [textIcon]: '#A062D9',
};

/** A choice as the format shows it. */
function Sample({ format, label }: { format: string; label: string }) {
  const look = { value_color: sampleColors[format], value_icon: 'arc-7-10', icon_type: 'icon' };
  // The format doubles as the value of the choice and is passed as fieldValue below, which makes
  // this single choice the selected one.
  const choices = [{ label, value: format, ...look }];
  return <SingleSelectField size="medium" fieldValue={format} params={{ choices, display_format: format }} />;
}

/** Opens the choices on a screen of their own. */
const EditButton = observer(function EditButton() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  // The cast changes the type alone. The screen receives this form object as a parameter and so
  // works on the same choices as this page.
  const formContext = useFormContext() as unknown as UseFormReturn<{ choices: ChoiceModel[] }>;
  return (
    <Touchable
      testID="edit-choices-button"
      hitSlop={12}
      onPress={() => openSheet(CreateFieldScreens.selectEditChoices, { formContext })}
    >
      <SmallFont style={{ color: readableColor(adaptiveSolutionColor, theme) }}>
        {t('single-select.create.edit')}
      </SmallFont>
    </Touchable>
  );
});
