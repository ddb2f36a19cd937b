/*
 * Edits an ordered list of sort rules or group levels in local state and hands the result to the
 * caller through `onSubmit`. The rules from the navigation parameters lose unknown fields and get
 * ids on opening; the ids serve as row keys and to find a rule that changed, and are taken off
 * again on saving. Cards and the field picker replace the `rules` array and never alter it in
 * place. Saving relies on this, as it compares the array with `opened` by reference.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useTranslation } from '@/i18n/useTranslation';
import { isFieldAvailable } from '@/model/reports/filterFields';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { useParams } from '@/navigation/useParams';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { FieldModalNew } from '@/ui/field-picker/FieldModalNew';
import { SortableRows } from '@/ui/lists/SortableRows';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { SettingsEditor } from '../SettingsEditor';
import { useScrollToNew } from '../useScrollToNew';
import { SortCard } from './SortCard';
import {
  addNewSortField,
  addUniqueIdsToSortFields,
  clearSortIds,
  getFreeFields,
  getKnownRules,
  getOfferedFields,
  getRuleFields,
  updateSortField,
  type WorkingRule,
} from './sortRules';

const texts = {
  [ViewControlType.Sort]: { first: 'sort.sort-by', add: 'sort.add-sort' },
  [ViewControlType.Group]: { first: 'group.groupBy', add: 'group.addGroup' },
};

const useStyles = makeStyles(({ colors }) => ({
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  add: { marginTop: 12 },
  full: { color: colors.texts.gray },
}));

/** Edits sort rules or group levels; the caller saves the result. */
export const SortModal = observer(function SortModal() {
  const params = useParams('sortModal');
  const { abilityToAddNewSort, fieldsStructure, limitErrorMessage, maxCountSorts, sortFields, type } = params;
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  // Choices are what the picker and the add button draw from. The dictionary is wider and also
  // names whole date ranges, so a stored rule on one still finds its label.
  const { choices, dictionary } = useMemo(() => getRuleFields(fieldsStructure), [fieldsStructure]);
  // Made once, since a second run would give the rules new ids and a new array. When no known rule
  // is left, this holds a suggested rule on the title.
  const [opened] = useState(() => addUniqueIdsToSortFields(getKnownRules(sortFields, fieldsStructure)));
  // Starts as the very same array as `opened`, which is what lets `save` recognise an untouched
  // list.
  const [rules, setRules] = useState(opened);
  // The rule whose field is being chosen; the picker is visible as long as this is set.
  const [targetedRule, setTargetedRule] = useState<WorkingRule>();
  const scrollToNew = useScrollToNew(scroller, rules.length);

  const freeFields = getFreeFields(choices, rules);
  // The choices are sorted by label, so a new rule gets the first free field by label that this
  // kind of setting accepts. Without one the add button is hidden.
  const nextField = freeFields.find((field) => isFieldAvailable(field, type));
  // A missing limit or a limit of 0 means that there is no limit.
  const isFull = Boolean(maxCountSorts) && rules.length >= maxCountSorts!;
  const labels = type === ViewControlType.Group ? texts.group : texts.sort;

  const changeField = (slug: string | undefined) => {
    // The id is kept, so the rule changes its field but stays at its place in the order with its
    // direction.
    if (targetedRule && slug) setRules(updateSortField(rules, { ...targetedRule, field: slug }));
    setTargetedRule(undefined);
  };
  const move = (rule: WorkingRule, step: -1 | 1) => {
    const from = rules.indexOf(rule);
    const to = from + step;
    // The target index counts in the list without the moved rule, so it works in both directions.
    // In A, B, C, moving B by 1 goes from 1 to 2: A, C remain, and B inserted at 2 gives A, C, B.
    // A step past either end is ignored.
    if (to >= 0 && to < rules.length) setRules(rules.toSpliced(from, 1).toSpliced(to, 0, rule));
  };

  const save = () => {
    // A report without rules opens with a suggestion. Who only looks must not change the report for everybody.
    if (rules === opened && !params.isDraft) return undefined;
    // Filters once more because the suggested title rule was added after the first filtering, and
    // the structure may have no such field. A cleared list is submitted as an empty one.
    return params.onSubmit(getKnownRules(clearSortIds(rules), fieldsStructure));
  };

  return (
    <SettingsEditor
      title={params.title}
      leftButton={params.headerLeftButton}
      rightButton={params.headerRightButton}
      hasChanges={!isEqual(rules, opened)}
      onDone={save}
      onClear={params.hasClearButton ? () => setRules([]) : undefined}
    >
      <Animated.ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={scrollToNew}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <SortableRows
          data={rules}
          keyExtractor={({ id }) => id}
          customHandle
          scrollableRef={scroller}
          activeItemScale={1.02}
          onDragEnd={({ data }) => setRules(data)}
          renderItem={({ item: rule, index }) => (
            <SortCard
              title={t(index === 0 ? labels.first : 'sort.then-by')}
              rule={rule}
              field={dictionary[rule.field]}
              onFieldPress={() => setTargetedRule(rule)}
              onChange={(changed) => setRules((held) => updateSortField(held, changed))}
              onRemove={() => setRules((held) => held.filter(({ id }) => id !== rule.id))}
              onMove={(step) => move(rule, step)}
            />
          )}
        />
        {abilityToAddNewSort && nextField && !isFull ? (
          <View testID="add-view-controller-item" style={styles.add}>
            <AddItemButton
              title={t(labels.add)}
              color={adaptiveSolutionColor}
              onPress={() => setRules([...rules, addNewSortField(nextField)])}
            />
          </View>
        ) : null}
        {isFull && limitErrorMessage ? (
          <MediumFont testID="add-view-controller-item" style={[styles.add, styles.full]}>
            {limitErrorMessage}
          </MediumFont>
        ) : null}
      </Animated.ScrollView>
      <FieldModalNew
        isVisible={targetedRule !== undefined}
        fieldSlug={freeFields.length === 0 ? targetedRule?.field : undefined}
        availableFields={getOfferedFields(choices, rules, targetedRule)}
        viewControlType={type}
        onClose={() => setTargetedRule(undefined)}
        onDonePress={changeField}
      />
    </SettingsEditor>
  );
});
