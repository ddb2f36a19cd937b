/*
 * Draws the card for a single sort rule or group level and reports edits without keeping any state
 * itself. The card shows the rule's field on a button and, once that field is known, a segmented
 * control for the direction. A new direction goes up as a copy of the rule with its id kept, which
 * is how the editor finds the entry to replace. The control takes its labels from the registry
 * options of the field's type, and its width grows with the longest label.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { SortDirection } from '@/model/reports/SortDirection';
import { getSortParamLabel } from '@/report-engine/getSortParamLabel';
import { useStores } from '@/stores/useStores';
import { MenuIcon } from '@/ui/icons/icons';
import { StyledSegmentControl } from '@/ui/inputs/StyledSegmentControl';
import { DragHandle } from '@/ui/lists/DragHandle';
import { MovableItem } from '@/ui/lists/MovableItem';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';
import { ChooseFieldButton, RuleCard } from '../RuleCard';
import type { WorkingRule } from './sortRules';

interface Props {
  title: string;
  rule: WorkingRule;
  /**
   * Undefined when the rule's slug is not in the editor's dictionary. The card then falls back to
   * its title for the drag handle and leaves out the direction control.
   */
  field: FieldModel | undefined;
  onFieldPress: () => void;
  onChange: (rule: WorkingRule) => void;
  onRemove: () => void;
  onMove: (step: -1 | 1) => void;
}

const useStyles = makeStyles(() => ({
  body: { marginLeft: 25 },
  direction: { maxWidth: '100%', minHeight: 30, marginTop: 12 },
}));

/**
 * Minimum widths for types that differ from the default; longer labels can still widen them.
 */
const segmentControlWidth: Partial<Record<FieldType, number>> = { yesnofield: 164, signaturefield: 304 };
const DEFAULT_CONTROL_WIDTH = 208;
const CHARACTER_WIDTH = 9;
const SEGMENT_PADDING = 14;

/** Wider where the names of the two directions need it. */
function getControlWidth(type: FieldType, labels: readonly string[]): number {
  // The leading 0 covers an empty list of labels: Math.max without arguments is -Infinity, and 0
  // times that would make the width NaN.
  const longest = Math.max(0, ...labels.map((label) => label.length));
  // All segments get the room of the longest label. Two labels of at most 12 characters need 2 *
  // (12 * 9 + 14) = 244, which is more than the default 208, so the control becomes 244 wide. With
  // at most 6 characters they need 136, and the default stays.
  const needed = labels.length * (longest * CHARACTER_WIDTH + SEGMENT_PADDING);
  return Math.max(segmentControlWidth[type] ?? DEFAULT_CONTROL_WIDTH, needed);
}

/** A sort rule or a group level: its field and its direction. */
export function SortCard({ title, rule, field, onFieldPress, onChange, onRemove, onMove }: Props) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  return (
    <MovableItem onMove={onMove}>
      <RuleCard
        title={title}
        name={field?.label}
        color={ColorsMaterialPalette.grey[isLightTheme ? 175 : 650]}
        handle={
          <DragHandle name={field?.label ?? title}>
            <MenuIcon size={16} fill={colors.icon.lightGrey} />
          </DragHandle>
        }
        onRemove={onRemove}
      >
        <View testID="sort-modal-field-container" style={styles.body}>
          <ChooseFieldButton
            testID="sort-field-button"
            labelTestID="sort-field-button-title"
            label={field?.label ?? ''}
            onPress={onFieldPress}
          />
          {field ? (
            <SortSegmentControl
              field={field}
              direction={rule.direction}
              onChange={(direction) => onChange({ ...rule, direction })}
            />
          ) : null}
        </View>
      </RuleCard>
    </MovableItem>
  );
}

interface SegmentProps {
  field: FieldModel;
  direction: SortDirection;
  onChange: (direction: SortDirection) => void;
}

const SortSegmentControl = observer(function SortSegmentControl({
  field,
  direction,
  onChange,
}: SegmentProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const type = defineTargetFieldType(field);
  // A type without an entry in the registry borrows the options of textfield; if that is absent
  // too, the control has no segments. The first option has to be the ascending one, because the
  // control maps index 0 to asc without looking at the option's value.
  const options = (fieldsRegistry[type] ?? fieldsRegistry.textfield)?.sorts_options ?? [];
  const labels = options.map((option) => getSortParamLabel(type, option, t));
  return (
    <StyledSegmentControl
      values={labels}
      selectedIndex={direction === SortDirection.asc ? 0 : 1}
      tintColor={adaptiveSolutionColor}
      backgroundColor={theme.colors.filter.segmentedButtonBackground}
      activeFontStyle={{ color: getTextColorOn(adaptiveSolutionColor) }}
      onChange={({ nativeEvent }) =>
        onChange(nativeEvent.selectedSegmentIndex === 0 ? SortDirection.asc : SortDirection.desc)
      }
      style={[styles.direction, { width: getControlWidth(type, labels) }]}
    />
  );
});
