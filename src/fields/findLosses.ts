import { i18n } from '@/i18n/i18n';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { hasAnyOf } from '@/utils/lists';
import { getChosen } from './choices';
import { readTextAsNumber } from './readTextAsNumber';
import { asList, memberOf, objectsIn, plainText } from './readValue';
import { DEFAULT_YES_NO_LIST, getAnswerFromBoolean } from './yesNoChoices';

/** Something that happens to the values of records when their field is saved with other settings or another type. */
export interface Loss {
  isIn: (value: unknown) => boolean;
  /** Tells the member what happens to the values that are affected. */
  describe: (affected: readonly unknown[]) => string;
}

type Choices = readonly ChoiceModel[];

const textTypes: readonly FieldType[] = [FieldType.textfield, FieldType.textareafield];
const numberTypes: readonly FieldType[] = [FieldType.numberfield, FieldType.currencyfield];
const { statusfield, singleselectfield, multipleselectfield, fullnamefield, yesnofield } = FieldType;
const typesWithOneChoice: readonly FieldType[] = [statusfield, singleselectfield];
const choiceTypes: readonly FieldType[] = [...typesWithOneChoice, multipleselectfield, fullnamefield];

const valuesOf = (choices: Choices) => choices.map(({ value }) => value);
const labelsOf = (choices: Choices) => choices.map(({ label }) => label).join(', ');

/** Choices that the changed field lacks. In another type they may have the same name only. */
function getRemovedChoices(before: FieldModel, after: FieldModel): Choices {
  const { choices = [] } = after.params;
  const hasNewType = before.field_type !== after.field_type;
  return (before.params.choices ?? []).filter(
    ({ value, label }) =>
      !choices.some((choice) => choice.value === value || (hasNewType && choice.label === label)),
  );
}

function loseChoices(removed: Choices): Loss {
  const lost = valuesOf(removed);
  return {
    isIn: (value) => hasAnyOf(getChosen(value), lost),
    describe(affected) {
      const used = new Set(affected.flatMap(getChosen));
      const $choices = labelsOf(removed.filter(({ value }) => used.has(value)));
      return i18n.t('alert.lost-values.choices', { $choices });
    },
  };
}

/** One status always counts as complete: without the former one, another has taken its place. */
function becomeComplete(before: FieldModel, after: FieldModel): Loss {
  const open = valuesOf((before.params.choices ?? []).filter((choice) => !choice.is_complete));
  const completed = (after.params.choices ?? []).filter(
    (choice) => choice.is_complete && open.includes(choice.value),
  );
  const values = valuesOf(completed);
  return {
    isIn: (value) => hasAnyOf(getChosen(value), values),
    describe: () => i18n.t('alert.lost-values.completed', { $choices: labelsOf(completed) }),
  };
}

function keepFirstEntry(removed: Choices = []): Loss {
  const lost = valuesOf(removed);
  return {
    isIn: (value) => asList(value).filter((entry) => !lost.includes(plainText(entry))).length > 1,
    describe: () => i18n.t('alert.modify-allowed-entries.description'),
  };
}

const MOST_TEXTS = 5;

/** The texts that are no number. */
function loseTexts(after: FieldModel): Loss {
  return {
    isIn: (value) => readTextAsNumber(plainText(value), after) === undefined,
    describe(affected) {
      const texts = [...new Set(affected.map(plainText))];
      const named = texts.slice(0, MOST_TEXTS).join(', ');
      return i18n.t('alert.lost-values.choices', {
        $choices: texts.length > MOST_TEXTS ? `${named} …` : named,
      });
    },
  };
}

const keepYesOrNo: Loss = {
  isIn: (value) => getChosen(value).some((chosen) => !valuesOf(DEFAULT_YES_NO_LIST).includes(chosen)),
  describe: () =>
    i18n.t('alert.lost-values.yes-no', {
      $yes: getAnswerFromBoolean(true),
      $no: getAnswerFromBoolean(false),
    }),
};

const loseColumn = (label: string): Loss => ({
  isIn: (value) => !isEmptyValue(value),
  describe: () => i18n.t('alert.lost-values.choices', { $choices: label }),
});

/** The columns of a sub-items field are fields too, and its items have their values. */
function findLossesOfItems(before: FieldModel, after: FieldModel): Loss[] {
  const { structure: columns = [] } = after.params;
  return (before.params.structure ?? []).flatMap((former) => {
    const { slug, label } = former;
    const column = columns.find((item) => item.slug === slug);
    const losses = column ? findLosses(former, column) : [loseColumn(label)];
    const getValues = (value: unknown) =>
      objectsIn(memberOf(value, 'items')).map((item) => memberOf(item, slug));
    return losses.map(({ isIn, describe }) => ({
      isIn: (value) => getValues(value).some(isIn),
      describe: (affected) => describe(affected.flatMap(getValues).filter(isIn)),
    }));
  });
}

/** What the platform cannot keep of a field's values when the field is changed like this. */
export function findLosses(before: FieldModel, after: FieldModel): Loss[] {
  if (before.field_type === FieldType.subitemsfield) return findLossesOfItems(before, after);
  const { single } = UserFieldEntriesAllowed;
  if (textTypes.includes(before.field_type) && numberTypes.includes(after.field_type))
    return [loseTexts(after)];
  if (!choiceTypes.includes(before.field_type)) {
    const isLimited = before.params.entries_allowed !== single && after.params.entries_allowed === single;
    return isLimited ? [keepFirstEntry()] : [];
  }
  if (after.field_type === yesnofield) return [keepYesOrNo];
  if (!choiceTypes.includes(after.field_type)) return [];

  const removed = getRemovedChoices(before, after);
  const isReplaced = after.field_type === statusfield && removed.some((choice) => choice.is_complete);
  const isLimited =
    before.field_type === multipleselectfield && typesWithOneChoice.includes(after.field_type);
  return [
    ...(removed.length > 0 ? [loseChoices(removed)] : []),
    ...(isReplaced ? [becomeComplete(before, after)] : []),
    ...(isLimited ? [keepFirstEntry(removed)] : []),
  ];
}
