/*
 * Renders one level of the filter tree and leaves every change to its owner. A condition becomes a
 * FilterCard. A group becomes a coloured box that holds this same component again, fed with the
 * group's own conditions, operator and id. The component keeps no filter state: each press goes to
 * the callbacks, together with the id of the list or item it concerns, and the result comes back
 * as new props.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FilterActionModal } from '@/model/reports/filterForm';
import {
  checkIsGroupedCondition,
  type FilterConditionModel,
  type FilterItemModel,
} from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { RemoveFilterButton } from '../RuleCard';
import { darkenBackgroundColor } from './darkenBackgroundColor';
import { FilterCard } from './FilterCard';
import { SegmentControl } from './SegmentControl';

/** Groups can be nested to this depth. */
const MAX_GROUP_LEVELS = 2;

/** What a list reports to the editor, which changes the filter. A list without an id is the root. */
export interface FilterCallbacks {
  /**
   * Gets the operator that the list has at the moment of the press, not the one that was picked:
   * both places that call it pass the current operator.
   */
  onOperatorPress: (operator: Operator, groupId?: string) => void;
  onAddFilterPress: (groupId?: string) => void;
  onAddFilterGroupPress: (operator: Operator, groupId?: string) => void;
  /**
   * Takes the id of a condition or of a whole group; the same callback serves both.
   */
  onRemoveFilterPress: (id: string) => void;
  onUpdateFormField: (item: FilterConditionModel) => void;
  /** Opens the sheet that selects the condition's field or comparison. */
  setActionModalData: (sheet: { type: FilterActionModal; filterItem: FilterConditionModel }) => void;
}

interface Props {
  conditions: readonly FilterItemModel[];
  /** Joins the conditions of this list. */
  operator: Operator;
  /**
   * Looked up by the field of a condition. A slug that is missing here gives the card an undefined
   * field.
   */
  fieldsDictionary: Readonly<Record<string, FieldModel>>;
  /**
   * Reaches nested groups unchanged through the spread props, so it shows or hides the buttons at
   * every level at once.
   */
  isShowAddFilterButton: boolean;
  isShouldDisplayComparisons: boolean;
  callbacks: FilterCallbacks;
  groupId?: string;
  /** The number of groups around the list. */
  groupLevel?: number;
  /** The colour of the cards around the group. */
  backgroundColor?: string;
}

const useStyles = makeStyles(() => ({
  group: { padding: 12, marginVertical: 4, borderRadius: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, marginTop: 8 },
}));

/** A list of conditions and groups; renders itself for every nested group. */
export const GroupFiltersCard = observer(function GroupFiltersCard(props: Props) {
  // The whole props object is kept beside these names because a nested group gets it by spreading,
  // with only the values that differ per level replaced.
  const {
    conditions,
    operator,
    callbacks,
    fieldsDictionary,
    groupId,
    groupLevel = 0,
    backgroundColor,
  } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  // Each level starts from the colour already darkened by the level above, so the steps add up.
  // With a root lightness of 0.90, level 1 subtracts 0.028 and gets about 0.872, and level 2
  // subtracts a further 0.038 and gets about 0.834.
  const cardColor = backgroundColor
    ? darkenBackgroundColor(backgroundColor, groupLevel, isLightTheme)
    : theme.colors.filter.filterCard;

  const renderItem = (item: FilterItemModel, index: number) => {
    // One id serves as the React key, the target of removal and the groupId of a nested list. The
    // index is the fallback for items without an id, and shifts when an earlier item goes.
    const id = item.id ?? String(index);
    if (checkIsGroupedCondition(item)) {
      // The switch in the header shows and reports the operator of the surrounding list, which
      // joins this group to its neighbours. The group's own operator goes to the nested list.
      return (
        <View key={id} style={[styles.group, { backgroundColor: cardColor }]}>
          <View style={styles.header}>
            <SegmentControl
              operator={operator}
              onChange={() => callbacks.onOperatorPress(operator, groupId)}
            />
            <RemoveFilterButton onPress={() => callbacks.onRemoveFilterPress(id)} />
          </View>
          <GroupFiltersCard
            {...props}
            conditions={item.conditions}
            operator={item.operator}
            groupId={id}
            groupLevel={groupLevel + 1}
            backgroundColor={cardColor}
          />
        </View>
      );
    }
    // The index counts groups too, so a condition that follows a group is not the first item.
    return (
      <FilterCard
        key={id}
        filterItem={item}
        field={fieldsDictionary[item.field]}
        isFirstItem={index === 0}
        operator={operator}
        filterCardBackgroundColor={cardColor}
        isShouldDisplayComparisons={props.isShouldDisplayComparisons}
        onFilterOperatorPress={() => callbacks.onOperatorPress(operator, groupId)}
        onFieldPress={() => callbacks.setActionModalData({ type: FilterActionModal.field, filterItem: item })}
        onComparisonPress={() =>
          callbacks.setActionModalData({ type: FilterActionModal.comparisons, filterItem: item })
        }
        onUpdateFormField={callbacks.onUpdateFormField}
        onRemovePress={() => callbacks.onRemoveFilterPress(id)}
      />
    );
  };

  // With a maximum of 2, the root (level 0) and its groups (level 1) offer a new group, while
  // groups at level 2 offer only a new condition. Only the button is limited: renderItem shows
  // stored groups at any depth.
  return (
    <>
      {conditions.map(renderItem)}
      {props.isShowAddFilterButton ? (
        <View style={styles.buttons}>
          <AddItemButton
            title={t('filter.add-filter')}
            color={adaptiveSolutionColor}
            onPress={() => callbacks.onAddFilterPress(groupId)}
          />
          {groupLevel < MAX_GROUP_LEVELS ? (
            <AddItemButton
              title={t('filter.add-filter-group')}
              color={adaptiveSolutionColor}
              onPress={() => callbacks.onAddFilterGroupPress(Operator.Or, groupId)}
            />
          ) : null}
        </View>
      ) : null}
    </>
  );
});
