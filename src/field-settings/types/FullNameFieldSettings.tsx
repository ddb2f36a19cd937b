/*
 * Edits which parts of a full name are displayed and which titles can be chosen. Two settings
 * drive it: 'display_fields' holds the names of the shown parts, 'choices' the titles. The sample
 * line, the switches and the list of titles are all derived from these on each render, and every
 * edit stores a new array instead of changing the old one.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { generateChoice, hasLabel } from '@/model/fields/newChoice';
import { useStores } from '@/stores/useStores';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { type ChoiceActions, SelectChoice } from '@/ui/choices/SelectChoice';
import { SortableChoices } from '@/ui/choices/SortableChoices';
import { Switch } from '@/ui/inputs/Switch';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useLatest } from '@/utils/useLatest';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';

const TEXTS = 'field-types.full-name.settings';
const MAX_TITLE_LENGTH = 20;

/** The parts in the order of a name; the optional ones can be hidden. */
const parts = [
  { name: 'title', key: 'title', isOptional: true },
  { name: 'first_name', key: 'first-name', isOptional: false },
  { name: 'middle_name', key: 'middle-name', isOptional: true },
  { name: 'last_name', key: 'last-name', isOptional: false },
];

/** These titles cannot be changed. */
const fixedTitles = ['1', '2'];

/** Titles that another client has stored may lack a part of what a choice needs. */
function completeTitle(choice: ChoiceModel, index: number, choices: readonly ChoiceModel[]): ChoiceModel {
  // Only the choices before this one are passed on, so the title at index 2 is generated as if it
  // were added to a list of two.
  const { icon_type, weight, default_color } = generateChoice(choices.slice(0, index));
  // The stored choice is spread last, so its own values win and the generated ones fill in just
  // the keys it lacks.
  return { icon_type, weight, default_color, ...choice };
}

export const FullNameFieldSettings = observer(function FullNameFieldSettings() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // The registry may have no entry for full names; the settings below then start from first and
  // last name and from no titles.
  const { params } = useStores().fieldsRegistryStore.fieldsRegistry.fullnamefield ?? {};
  const [shown, setShown] = useSetting(
    'display_fields',
    params?.display_fields ?? ['first_name', 'last_name'],
  );
  const [titles, setTitles] = useSetting('choices', params?.choices ?? []);
  const hasTitle = shown.includes('title');
  // An empty list counts as full, so the first title can be added. After that, one title without a
  // label blocks the button until it is named.
  const isFull = titles.every(hasLabel);
  // Titles are matched by value, which has to be unique: two titles with the same value would be
  // renamed or removed together.
  const actions = useLatest<ChoiceActions>({
    rename: ({ value }, label) =>
      setTitles(titles.map((title) => (title.value === value ? { ...title, label } : title))),
    remove: ({ value }) => setTitles(titles.filter((title) => title.value !== value)),
  });

  // Required parts show as on and locked, whatever the setting holds. A part switched on goes to
  // the end, so first_name, last_name becomes first_name, last_name, title; the sample still
  // starts with the title because it follows the order of parts.
  const renderPart = ({ name, key, isOptional }: (typeof parts)[number]) => (
    <Switch
      key={name}
      label={t(`${TEXTS}.display-field-${key}`)}
      value={!isOptional || shown.includes(name)}
      disabled={!isOptional}
      onChange={(isOn) => setShown(isOn ? [...shown, name] : shown.filter((part) => part !== name))}
    />
  );
  // The title switch closes the header, directly above the titles it reveals. Switching it off
  // passes an empty list but leaves 'choices' untouched, so the titles return when it is switched
  // on again.
  return (
    <SortableChoices
      testID="full-name-choices"
      choices={hasTitle ? titles : []}
      onReorder={(reordered) => setTitles(reordered.map(completeTitle))}
      header={
        <>
          <DisplayFormatBox style={{ justifyContent: 'center' }}>
            <TextFormat>
              {parts
                .filter(({ name, isOptional }) => !isOptional || shown.includes(name))
                .map(({ key }) => t(`${TEXTS}.display-format-${key}`))
                .join(' ')}
            </TextFormat>
          </DisplayFormatBox>
          <Label>{t(`${TEXTS}.display-fields`)}</Label>
          {renderPart(parts[0]!)}
        </>
      }
      renderChoice={(title) => (
        <SelectChoice
          choice={title}
          isPlain
          isFixed={fixedTitles.includes(title.value)}
          canRemove={!fixedTitles.includes(title.value)}
          hasAutoFocus={!title.label}
          maxLength={MAX_TITLE_LENGTH}
          actions={actions}
        />
      )}
      footer={
        <>
          {hasTitle ? (
            <View style={{ marginTop: 4, marginBottom: 24, opacity: isFull ? 1 : 0.5 }}>
              <AddItemButton
                title={t(`${TEXTS}.add-choice-button`)}
                color={adaptiveSolutionColor}
                disabled={!isFull}
                onPress={() => setTitles([...titles, generateChoice(titles)])}
              />
            </View>
          ) : null}
          {parts.slice(1).map(renderPart)}
          <RequiredSetting />
        </>
      }
    />
  );
});
