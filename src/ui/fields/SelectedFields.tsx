import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { defaultField } from '@/model/reports/fieldsToDisplay';
import { useRowActions } from '../lists/RowActions';
import { SquareBox } from '../lists/SquareBox';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, SmallFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { FieldIcon } from './FieldIcon';
import { getFieldType } from './FieldItem';

type Props = {
  /** The field's slug, or the address of a part of a compound field. */
  item: string;
  fieldItem?: FieldModel;
  /** The fields can only be reordered here, not removed. */
  viewable: boolean;
  /** Called on a long press, which starts the drag. The record title stays first. */
  drag?: () => void;
  hasHorizontalMargin?: boolean;
  disabled?: boolean;
  /** Receives the slug on a press. */
  callback?: (slug: string) => void;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16, gap: 14 },
  margin: { marginHorizontal: 16 },
  block: {
    marginBottom: 8,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorSurface,
  },
  pressed: { opacity: 0.5 },
  label: { flex: 1, color: colors.texts.regular },
  primary: { color: colors.texts.gray },
}));

/** A row of a list of fields to display. */
export const SelectedFields = observer(function SelectedFields({
  item,
  fieldItem,
  viewable,
  drag,
  hasHorizontalMargin = true,
  disabled = false,
  callback,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const rowActions = useRowActions();
  if (!fieldItem?.label || fieldItem.params.hidden) return null;
  const isPrimaryField = item === defaultField;
  const canPress = !isPrimaryField && callback !== undefined;
  return (
    <Pressable
      {...rowActions}
      testID={`field-item${fieldItem.label}`}
      accessibilityRole={canPress ? 'checkbox' : undefined}
      aria-checked={canPress ? true : undefined}
      disabled={disabled || isPrimaryField}
      onPress={() => callback?.(item)}
      // Without a handler, the press would count when the dragged row is released.
      onLongPress={() => drag?.()}
      style={({ pressed }) => [
        styles.row,
        hasHorizontalMargin && styles.margin,
        !isPrimaryField && styles.block,
        pressed && styles.pressed,
      ]}
    >
      <FieldIcon fieldType={getFieldType(fieldItem)} width={16} height={16} primaryColor={color} />
      <MediumFont numberOfLines={1} style={styles.label}>
        {fieldItem.label}
      </MediumFont>
      <SelectedFieldRightView isPrimaryField={isPrimaryField} viewable={viewable} primaryColor={color} />
    </Pressable>
  );
});

type RightViewProps = { isPrimaryField: boolean; viewable: boolean; primaryColor: string };

function SelectedFieldRightView({ isPrimaryField, viewable, primaryColor }: RightViewProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  if (isPrimaryField) {
    return <SmallFont style={styles.primary}>{t('fields-to-display.primary-field')}</SmallFont>;
  }
  return viewable ? null : <SquareBox selected color={primaryColor} />;
}
