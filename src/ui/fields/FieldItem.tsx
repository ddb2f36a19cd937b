/*
 * Provides the row with which a picker offers one field, and the rule that chooses a field's icon.
 * The row holds no selection: it compares its slug with the active one and reports a press through
 * `onChange`. `getFieldType` stands apart from the row because the icon can differ from the
 * field's real type, and other lists need the same answer.
 */
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { extractNestedSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { RoundBox } from '../lists/RoundBox';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { FieldIcon } from './FieldIcon';

/** The type whose icon represents the field. */
export function getFieldType(field?: FieldModel): FieldType {
  if (!field) return FieldType.textfield;
  // Comes before the checks on the type, so a field marked as a lookup keeps the lookup icon
  // whatever its `field_type` is.
  if (field.icon === 'lookup') return FieldType.lookupfield;
  if (traitsOf(field.field_type).isAudit) {
    // An audit field has parts for the person and the time. The part "by" gets the user icon;
    // every other slug gets the date icon.
    return extractNestedSlug(field.slug) === 'by' ? FieldType.userfield : FieldType.datefield;
  }
  return field.field_type;
}

type Props = {
  field: FieldModel;
  /** The slug of the selected field. */
  activeFieldSlug: string;
  /**
   * When false, the row ignores presses, turns grey and loses its round box, so even a selected
   * field shows no mark.
   */
  isAvailable: boolean;
  onChange: () => void;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginTop: 4 },
  pressed: { opacity: 0.6 },
  label: { flex: 1, marginHorizontal: 14, color: colors.texts.regular },
  unavailable: { color: colors.texts.disabledText },
}));

/** A selectable row for a field. */
export const FieldItem = observer(function FieldItem({
  field,
  activeFieldSlug,
  isAvailable,
  onChange,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  // Two empty strings match too: the picker's "No Selection" row has an empty slug and is checked
  // while nothing is selected.
  const isActive = field.slug === activeFieldSlug;
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={field.label}
      aria-checked={isActive}
      disabled={!isAvailable}
      onPress={onChange}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <FieldIcon
        fieldType={getFieldType(field)}
        width={16}
        height={16}
        primaryColor={isAvailable ? adaptiveSolutionColor : theme.colors.texts.disabledText}
      />
      <MediumFont numberOfLines={2} style={[styles.label, !isAvailable && styles.unavailable]}>
        {field.label}
      </MediumFont>
      {isAvailable ? <RoundBox selected={isActive} color={adaptiveSolutionColor} /> : null}
    </Pressable>
  );
});
