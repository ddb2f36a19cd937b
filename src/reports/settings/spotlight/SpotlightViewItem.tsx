/*
 * Shows one highlighting rule with its colour, its target and its conditions, and passes edits up
 * as functions from the old rule to the new one. The rule itself lives in the calling editor; the
 * state held here is just which sheet a condition has open. A condition edit is wrapped twice on
 * its way: a function on the condition becomes one on the rule's list of conditions, and that
 * becomes one on the whole rule. Conditions are matched by id throughout, so their ids must stay
 * stable while the rule is edited.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { adaptSolutionColor } from '@/model/colors/solutionDayNightColorsMap';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { SpotlightType } from '@/model/reports/SpotlightType';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { SelectChoicePicker } from '@/ui/choices/SelectChoicePicker';
import { StyledSegmentControl } from '@/ui/inputs/StyledSegmentControl';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { ComparisonsModal } from '../filter/ComparisonsModal';
import { darkenBackgroundColor } from '../filter/darkenBackgroundColor';
import { FilterCard } from '../filter/FilterCard';
import { RemoveFilterButton } from '../RuleCard';
import { FieldModal } from './FieldModal';
import { changeComparison, changeConditions, createCondition, type DraftRule } from './spotlightDraft';
import { spotlightTitle } from './spotlightTitle';

interface Props {
  rule: DraftRule;
  /** The fields that conditions can use. */
  fields: readonly FieldModel[];
  /**
   * Takes a function instead of a finished rule, so that the caller can apply it to the newest
   * draft. A rule built from the props could undo an edit made since the last render.
   */
  onChange: (change: (rule: DraftRule) => DraftRule) => void;
  onRemove: () => void;
  /**
   * Left to the caller, which has the field registry that a new condition is made from.
   */
  onAddCondition: () => void;
  onColorPress: () => void;
}

const useStyles = makeStyles(({ colors }) => ({
  rule: { padding: 12, marginVertical: 6, borderRadius: 12, backgroundColor: colors.filter.filterCard },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  title: { flex: 1, minWidth: 0, color: colors.texts.regular },
  target: { marginBottom: 4 },
  segment: { textTransform: 'uppercase' },
  add: { marginTop: 8 },
}));

/** A highlighting rule: its colour, what it colours, and its conditions. */
export const SpotlightViewItem = observer(function SpotlightViewItem(props: Props) {
  const { rule, fields, onChange, onRemove } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const stores = useStores();
  const { adaptiveSolutionColor, applicationId } = useCurrentSolution();
  // Also names the remove button, so a screen with several rules has distinguishable buttons.
  const title = spotlightTitle(rule, { applicationId, stores, t });
  // The order matters: the control below treats index 0 as the field target and index 1 as the
  // record target, both when it shows the selection and when it reads a press.
  const targets = [SpotlightType.field, SpotlightType.record];

  return (
    <View testID="spotlight-rule" style={styles.rule}>
      <View style={styles.header}>
        <SelectChoicePicker
          choice={{ label: '', value: '', value_color: adaptSolutionColor(rule.color, isLightTheme) }}
          accessibilityLabel={t('color-picker.title')}
          handlePickerPress={props.onColorPress}
        />
        <SmallFont testID="spotlight-title" style={styles.title}>
          {title}
        </SmallFont>
        <RemoveFilterButton testID="spotlight-remove-item" name={title} onPress={onRemove} />
      </View>
      <StyledSegmentControl
        values={targets.map((target) => t(`spotlight.spotlight-segment-item-${target}`))}
        selectedIndex={rule.type === SpotlightType.field ? 0 : 1}
        tintColor={adaptiveSolutionColor}
        backgroundColor={colors.filter.segmentedButtonBackground}
        fontStyle={styles.segment}
        activeFontStyle={{ color: getTextColorOn(adaptiveSolutionColor) }}
        onChange={({ nativeEvent }) => {
          const type = nativeEvent.selectedSegmentIndex === 0 ? SpotlightType.field : SpotlightType.record;
          // Replaces the type alone; colour and conditions carry over from the held rule.
          onChange((held) => ({ ...held, type }));
        }}
        style={styles.target}
      />
      {rule.filter.fields.map((condition, index) => (
        <FilterViewControlItem
          key={condition.id}
          item={condition}
          index={index}
          rule={rule}
          fields={fields}
          onChange={onChange}
          onRemove={onRemove}
        />
      ))}
      <View style={styles.add}>
        <AddItemButton
          title={t('spotlight.add-condition')}
          color={adaptiveSolutionColor}
          onPress={props.onAddCondition}
        />
      </View>
    </View>
  );
});

/**
 * The condition needs the whole rule for two things: the operator, which is shared by all
 * conditions of a rule, and the number of conditions, which decides what removing does.
 */
interface ConditionProps extends Pick<Props, 'rule' | 'fields' | 'onChange' | 'onRemove'> {
  item: FilterConditionModel;
  /**
   * Position within the rule. It marks the first card, while edits go by the condition's id.
   */
  index: number;
}

/** A condition of a highlighting rule, with the sheets for its field and comparison. */
const FilterViewControlItem = observer(function FilterViewControlItem({
  item,
  index,
  rule,
  fields,
  onChange,
  onRemove,
}: ConditionProps) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { applicationListStore, fieldsRegistryStore } = useStores();
  const { applicationId } = useCurrentSolution();
  // One value for both sheets, so they can't be open at the same time; undefined means that both
  // are closed.
  const [openSheet, setOpenSheet] = useState<'field' | 'comparison'>();
  // Looked up among all filter fields of the application, not in `fields`, which just fills the
  // picker. The slug comes from the condition, so choosing another field brings the matching model
  // with the next render.
  const field = applicationListStore.filterFieldsBySlug(applicationId)[item.field];
  const closeSheet = () => setOpenSheet(undefined);

  // Applies a change to this condition and leaves the others as they are: with ids 1, 2 and 3, an
  // update from the second card calls `change` for 2 alone. If the condition is already gone,
  // nothing matches and the list keeps its content. A change must therefore return the same id,
  // which is why choosing a field builds a fresh condition but puts the old id back. That also
  // keeps the card's key, so the card is not mounted anew.
  const update = (change: (condition: FilterConditionModel) => FilterConditionModel) =>
    onChange((held) =>
      changeConditions(held, (conditions) =>
        conditions.map((condition) => (condition.id === item.id ? change(condition) : condition)),
      ),
    );
  const remove = () => {
    // Removing the last condition removes the whole rule, so a card is not left without
    // conditions. A rule with two conditions loses one and stays; the next removal takes the rule
    // away.
    if (rule.filter.fields.length === 1) onRemove();
    else {
      // Filters the held conditions by id and not by `index`, which could point to a neighbour
      // once an earlier condition has been removed.
      onChange((held) =>
        changeConditions(held, (conditions) => conditions.filter(({ id }) => id !== item.id)),
      );
    }
  };

  return (
    <>
      <FilterCard
        filterItem={item}
        field={field}
        isFirstItem={index === 0}
        operator={rule.filter.operator}
        filterCardBackgroundColor={darkenBackgroundColor(colors.filter.filterCard, 1, isLightTheme)}
        onFilterOperatorPress={(operator) =>
          onChange((held) => ({ ...held, filter: { ...held.filter, operator } }))
        }
        onFieldPress={() => setOpenSheet('field')}
        onComparisonPress={() => setOpenSheet('comparison')}
        onUpdateFormField={({ value }) => update((condition) => ({ ...condition, value }))}
        onRemovePress={remove}
      />
      <FieldModal
        isVisible={openSheet === 'field'}
        fields={fields}
        currentSlug={item.field}
        onClose={closeSheet}
        onChange={(chosen) =>
          update(({ id }) => ({ ...createCondition(chosen, fieldsRegistryStore.fieldsRegistry), id }))
        }
      />
      <ComparisonsModal
        isVisible={openSheet === 'comparison'}
        field={field}
        comparison={item.comparison}
        onClose={closeSheet}
        onChange={(comparison) => update((condition) => changeComparison(condition, comparison))}
      />
    </>
  );
});
