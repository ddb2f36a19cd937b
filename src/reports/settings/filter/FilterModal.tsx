/*
 * Edits a filter as a draft: `openFilter` prepares the given data, the cards change it through
 * callbacks, and `closeFilter` converts it when the user is done. The draft is one object with an
 * operator and a tree of conditions, and changes to the tree go through functions that take the
 * items and return the next ones. A second state, `sheet`, records which picker is open and for
 * which condition. A choice in a picker is written back to the condition with that id, after which
 * the sheet state returns to its default.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useMemo, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import type { FieldModel } from '@/model/fields/FieldModel';
import {
  defaultActionModalData,
  FilterActionModal,
  generateNewFilter,
  getComparison,
} from '@/model/reports/filterForm';
import {
  addFilter,
  addGroupFilter,
  type FilterConditionModel,
  type FilterItemModel,
  getUnwrappedGroupConditions,
  removeGroupedFilter,
  updateFilter,
  updateGroupOperator,
} from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { useParams } from '@/navigation/useParams';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useStores } from '@/stores/useStores';
import { FieldModalNew } from '@/ui/field-picker/FieldModalNew';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { isEmpty } from '@/utils/isEmpty';
import { isEqual } from '@/utils/lists';
import { SettingsEditor } from '../SettingsEditor';
import { useScrollToNew } from '../useScrollToNew';
import { ComparisonsModal } from './ComparisonsModal';
import { closeFilter, getConditionFields, openFilter } from './filterDraft';
import { type FilterCallbacks, GroupFiltersCard } from './GroupFiltersCard';

const useStyles = makeStyles(() => ({
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 72 },
}));

/** Edits the conditions and groups of a filter; the caller saves the result. */
export const FilterModal = observer(function FilterModal() {
  const params = useParams('filterModal');
  // A missing limit counts as 0, and since no count is below 0, the button to add is then hidden.
  // With a limit of 3 it shows for up to 2 unwrapped conditions, provided that
  // `abilityToAddNewFilter` is set.
  const { abilityToAddNewFilter, getFields, filterData, maxCountFilters = 0 } = params;
  const fields = getFields();
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // `choices` fills the field picker, and `dictionary` finds a field by its slug for the cards and
  // the pickers. A condition whose slug has no entry gets an undefined field.
  const { choices, dictionary } = useMemo(() => getConditionFields(fields), [fields]);
  // Kept without a setter as the baseline for `hasChanges`. Comparing with the opened form rather
  // than with `filterData` means that adjustments made by `openFilter` do not count as the user's
  // edits.
  const [opened] = useState(() => openFilter(fields, filterData, fieldsRegistry));
  const [filter, setFilter] = useState(opened);
  const [sheet, setSheet] = useState(defaultActionModalData);
  const scrollToNew = useScrollToNew(scroller, filter.conditions.length);

  // Starts from the state React holds at that moment, not from this render's `filter`, so several
  // changes within one event build on each other. The spread carries the top-level operator over.
  const change = (changeItems: (items: FilterItemModel[]) => FilterItemModel[]) =>
    setFilter((held) => ({ ...held, conditions: changeItems(held.conditions) }));
  // Closes whichever picker is open, because the visibility of both is read from `sheet.type`.
  const closeSheet = () => setSheet(defaultActionModalData);
  const update = (condition: FilterConditionModel) => change((items) => updateFilter(items, condition));

  // The part common to adding a condition and adding a group: `add` decides where the new
  // condition goes. If none can be generated from the fields, the draft stays as it is.
  const addCondition = (
    add: (items: FilterItemModel[], condition: FilterConditionModel) => FilterItemModel[],
  ) => {
    const condition = generateNewFilter(dictionary, fieldsRegistry);
    if (condition) change((items) => add(items, condition));
  };
  // Choosing the same field again keeps the comparison and the value, and a slug without a known
  // field changes nothing. Otherwise only the id survives: the old comparison and value belonged
  // to the former field, so the comparison is taken from the new one and the value goes back to
  // the default, or to null.
  const changeField = (field: FieldModel | undefined, slug: string) => {
    if (!field || slug === sheet.filterItem.field) return;
    update({
      id: sheet.filterItem.id,
      field: slug,
      comparison: getComparison(field, fieldsRegistry),
      value: params.defaultFilterValue ?? null,
    });
  };

  const callbacks: FilterCallbacks = {
    onOperatorPress: (shown, groupId) => {
      // `shown` is the operator on display at the time of the press, so the other one is set: And
      // becomes Or, and Or becomes And.
      const operator = shown === Operator.And ? Operator.Or : Operator.And;
      // Without a group id the press concerns the operator of the whole filter. That one lies
      // beside `conditions`, out of reach of `change`, so it is set directly.
      if (groupId) change((items) => updateGroupOperator(items, operator, groupId));
      else setFilter((held) => ({ ...held, operator }));
    },
    onAddFilterPress: (groupId) => addCondition((items, condition) => addFilter(items, groupId, condition)),
    onAddFilterGroupPress: (operator, groupId) =>
      addCondition((items, condition) => addGroupFilter(items, condition, operator, groupId)),
    onRemoveFilterPress: (id) => change((items) => removeGroupedFilter(items, id)),
    onUpdateFormField: update,
    setActionModalData: setSheet,
  };

  // Clearing empties only the draft, so the caller learns of it when the user is done and
  // `onSubmit` runs.
  return (
    <SettingsEditor
      title={params.title}
      leftButton={params.headerLeftButton}
      rightButton={params.headerRightButton}
      backgroundColor={colors.filter.background}
      // Conditions would be stored with comparisons that their fields do not have.
      isLoading={isEmpty(fieldsRegistry)}
      hasChanges={!isEqual(filter, opened)}
      onDone={() => params.onSubmit(closeFilter(filter))}
      onClear={
        params.hasClearButton ? () => setFilter({ operator: Operator.And, conditions: [] }) : undefined
      }
    >
      <KeyboardScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={scrollToNew}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <GroupFiltersCard
          conditions={filter.conditions}
          operator={filter.operator}
          fieldsDictionary={dictionary}
          isShowAddFilterButton={
            abilityToAddNewFilter && getUnwrappedGroupConditions(filter.conditions).length < maxCountFilters
          }
          isShouldDisplayComparisons={params.shouldDisplayComparisons}
          callbacks={callbacks}
        />
      </KeyboardScrollView>
      <FieldModalNew
        isVisible={sheet.type === FilterActionModal.field}
        fieldSlug={sheet.filterItem.field}
        availableFields={choices}
        viewControlType={ViewControlType.Filter}
        onClose={closeSheet}
        onDonePress={(slug = '') => {
          // `changeField` may decide to do nothing, and the sheet closes all the same.
          changeField(dictionary[slug], slug);
          closeSheet();
        }}
      />
      <ComparisonsModal
        isVisible={sheet.type === FilterActionModal.comparisons}
        field={dictionary[sheet.filterItem.field]}
        comparison={sheet.filterItem.comparison}
        onClose={closeSheet}
        onChange={(comparison) => {
          // A value entered for one comparison may not fit another, so it is dropped along with
          // the old one. The sheet also reports an unchanged choice, and without this check
          // confirming it would erase the value.
          if (comparison !== sheet.filterItem.comparison)
            update({ ...sheet.filterItem, comparison, value: null });
        }}
      />
    </SettingsEditor>
  );
});
