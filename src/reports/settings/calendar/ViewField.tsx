/*
 * Draws one row for a calendar entry: a colour square, a button with the field, and a remove
 * button if removing is possible. It keeps no state and reports presses to the parent, which opens
 * the matching picker or changes the list.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { CalendarFieldModel } from '@/model/reports/ReportModel';
import { removeLabel } from '@/ui/buttons/removeLabel';
import { Touchable } from '@/ui/buttons/Touchable';
import { CloseIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { FieldButton } from '../FieldButton';

/**
 * The entry and its field come separately, because the entry is what the draft holds while the
 * field is what exists now. They can disagree after a deletion.
 */
type Props = {
  /**
   * Supplies the colour, so the square can be shown and pressed even when `field` is undefined.
   */
  dateField: CalendarFieldModel;
  /** Undefined when no field is chosen yet, or when it has been deleted. */
  field: FieldModel | undefined;
  /**
   * Names only the part; the parent knows which entry the row stands for.
   */
  onEdit: (part: 'slug' | 'color') => void;
  /** The only entry cannot be removed. */
  onRemove?: () => void;
};

/**
 * The small buttons are enlarged by `hitSlop` on each side: the colour square reacts on 32 + 2 × 8
 * = 48, the remove button on 24 + 2 × 10 = 44.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  color: { width: 32, height: 32, borderRadius: 8 },
  field: { flex: 1 },
  remove: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
}));

/** A date field of a calendar, with the colour of its events. */
export function ViewField({ dateField, field, onEdit, onRemove }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <View style={styles.row}>
      <Touchable
        testID="color-picker-button"
        accessibilityLabel={t('color-picker.title')}
        hitSlop={8}
        onPress={() => onEdit('color')}
        style={[styles.color, { backgroundColor: dateField.color.background }]}
      />
      <View style={styles.field}>
        <FieldButton
          testID="selected-type"
          field={field}
          placeholder={t('date-fields-modal.empty-field')}
          onPress={() => onEdit('slug')}
        />
      </View>
      {onRemove ? (
        <Touchable
          testID="remove-button"
          accessibilityLabel={removeLabel(t, field?.label)}
          hitSlop={10}
          onPress={onRemove}
          style={styles.remove}
        >
          <CloseIcon size={12} fill={colors.buttons.close} />
        </Touchable>
      ) : null}
    </View>
  );
}
