/*
 * Lays out one condition as a card with a title, a button for the field, one for the comparison,
 * and an input for the value. The card keeps no state of its own: changes leave through callbacks
 * and come back as a new `filterItem`. The two buttons only announce that they were pressed, as
 * the choosing happens in sheets that the parent owns, while the value input hands over a whole
 * updated condition.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import type { Operator } from '@/model/reports/Operator';
import { useStores } from '@/stores/useStores';
import { ChooseFieldButton, RuleCard } from '../RuleCard';
import { getComparisonLabel } from './comparisonNames';
import { SegmentControl } from './SegmentControl';
import { ValueInput } from './ValueInput';

interface Props {
  filterItem: FilterConditionModel;
  /** Undefined for a field that conditions cannot use, such as a deleted one. */
  field: FieldModel | undefined;
  /** The first condition of a list shows "Where", the others the operator. */
  isFirstItem: boolean;
  /**
   * Shown on cards after the first, through the segment control that replaces the word "Where".
   */
  operator: Operator;
  filterCardBackgroundColor: string;
  /**
   * Defaults to true. When false, the button is left out, but the condition keeps the comparison
   * it has.
   */
  isShouldDisplayComparisons?: boolean;
  onFilterOperatorPress: (operator: Operator) => void;
  onFieldPress: () => void;
  onComparisonPress: () => void;
  onUpdateFormField: (item: FilterConditionModel) => void;
  onRemovePress: () => void;
}

/** A condition of a filter or of a highlighting rule: its field, comparison and value. */
export const FilterCard = observer(function FilterCard({
  filterItem,
  field,
  isFirstItem,
  operator,
  filterCardBackgroundColor,
  isShouldDisplayComparisons = true,
  onFilterOperatorPress,
  onFieldPress,
  onComparisonPress,
  onUpdateFormField,
  onRemovePress,
}: Props) {
  const { t } = useTranslation();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  // Without a field the card is still drawn, with an empty label on the field button and no value
  // input, so that the condition can be removed or given another field.
  return (
    <RuleCard
      title={
        isFirstItem ? (
          t('filter.where')
        ) : (
          <SegmentControl operator={operator} onChange={onFilterOperatorPress} />
        )
      }
      name={field?.label}
      color={filterCardBackgroundColor}
      onRemove={onRemovePress}
    >
      <ChooseFieldButton testID="select-item" label={field?.label ?? ''} onPress={onFieldPress} />
      {isShouldDisplayComparisons ? (
        <ChooseFieldButton
          testID="comparison-button"
          label={getComparisonLabel(field, filterItem.comparison, fieldsRegistry)}
          onPress={onComparisonPress}
        />
      ) : null}
      {field ? <ValueInput item={filterItem} field={field} onChange={onUpdateFormField} /> : null}
    </RuleCard>
  );
});
