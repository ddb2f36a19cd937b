import { i18n } from '@/i18n/i18n';
import { randomUUID } from '@/platform/randomUUID';
import { upsertArray } from '@/utils/lists';
import { trimTyped } from '@/utils/typedTexts';
import { horizontalPickerColors } from '../colors/horizontalPickerColors';
import type { ChoiceModel } from './ChoiceModel';
import type { FieldModel } from './FieldModel';

/** The option that clears a single select. */
export const singleSelectNoChoice: ChoiceModel = Object.freeze({
  label: '-',
  value: '',
  value_color: '#F2F4F5',
  default_color: '#F2F4F5',
  value_help_text: '',
  value_order: 0,
  value_icon: null,
  icon_type: 'icon',
  weight: 1,
});

/** The default value of a status field whose new records have no status. */
export const createNoStatus = () => ({
  label: i18n.t('field-types.status.defaults.placeholder'),
  value: '',
  updated_on: null,
});

/** Whether members can see the choice: a label of blanks shows nothing. */
export const hasLabel = ({ label }: Pick<ChoiceModel, 'label'>) => Boolean(trimTyped(label));

/** The choices as they are stored: without the blank that phone keyboards add behind a suggested word. */
export const trimLabels = (choices: readonly ChoiceModel[]): ChoiceModel[] =>
  choices.map((choice) => {
    const label = trimTyped(choice.label);
    return label === choice.label ? choice : { ...choice, label };
  });

const getNextOrder = (choices: readonly ChoiceModel[]) =>
  Math.max(0, ...choices.map((choice) => choice.value_order ?? 0)) + 1;

/** A new status at the end of the list: without a label, in the next colour. */
export function generateStatusChoice(choices: readonly ChoiceModel[]): ChoiceModel {
  return {
    label: '',
    value: randomUUID(),
    value_color: horizontalPickerColors[choices.length % horizontalPickerColors.length],
    value_order: getNextOrder(choices),
    is_complete: null,
  };
}

/** The same for a select field. */
export function generateChoice(choices: readonly ChoiceModel[]): ChoiceModel {
  const { is_complete: _, ...choice } = generateStatusChoice(choices);
  return {
    ...choice,
    value_help_text: '',
    default_color: choice.value_color,
    value_icon: 'status-open',
    icon_type: 'icon',
    weight: 1,
  };
}

/** Adds a choice behind those that others have added meanwhile; again, it changes nothing. Tags have no order. */
export function updatedSelectField(field: FieldModel, choice: ChoiceModel): FieldModel {
  const { choices = [] } = field.params;
  const held = choices.find(({ value }) => value === choice.value);
  const value_order = held?.value_order ?? getNextOrder(choices);
  const added = choice.value_order === undefined ? choice : { ...choice, value_order };
  return { ...field, params: { ...field.params, choices: upsertArray(choices, added, 'value') } };
}
