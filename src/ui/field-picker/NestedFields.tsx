/*
 * Renders the parent and its nested fields through one shared row function, so that they look and
 * behave alike. The selection is not stored here: each row compares its own slug with the one
 * passed in, and a press only reports the field. Nested fields are reported with their short slug
 * plus true, which tells the caller to build the full path.
 */
import { Fragment, type ReactNode } from 'react';
import { Pressable } from 'react-native';
import { nestedFieldAddress } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getPartLabel } from '@/model/fields/partLabels';
import { FieldIcon } from '../fields/FieldIcon';
import { ThinDivider } from '../lists/dividers';
import { RoundBox } from '../lists/RoundBox';
import { SquareBox } from '../lists/SquareBox';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

type Props = {
  parentField: FieldModel;
  /** Receives the parent, or a nested field and true. */
  onPressItem: (field: FieldModel, isNested?: boolean) => void;
  fieldIconColor?: string;
  /** The parent's slug, or a nested field's path. */
  selectedNestedSlug?: string;
  /**
   * Also decides whether there is a divider, which needs both the parent's row and at least one
   * part below it.
   */
  shouldShowParentField?: boolean;
  /** Nothing is selected yet: the titles are dimmed. */
  shouldShowEmptyCheck?: boolean;
  /**
   * Changes the mark and the announced role together: a round box with "radio", or a square one
   * with "checkbox". It does not limit the selection, which is up to the caller.
   */
  isSingleSelect?: boolean;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 14 },
  pressed: { opacity: 0.6 },
  title: { flex: 1, color: colors.texts.regular },
  dimmed: { opacity: 0.6, color: isLightTheme ? colors.texts.darkBlue : colors.main.light },
}));

/** A compound field as a whole, followed by its nested fields. */
export function NestedFields({
  parentField,
  onPressItem,
  fieldIconColor,
  selectedNestedSlug,
  shouldShowParentField = true,
  shouldShowEmptyCheck = false,
  isSingleSelect = false,
}: Props) {
  const styles = useStyles();
  // A field without `nested` parameters shows just its parent row, or nothing when that row is
  // turned off.
  const parts = parentField.params.nested ?? [];

  const renderRow = (label: string, slug: string, onPress: () => void, icon?: ReactNode) => {
    // Both sides are full addresses, so a part is compared by its path and not by the short slug
    // that `onPressItem` reports. Without a selection the right side is undefined and no row is
    // checked.
    const isSelected = slug === selectedNestedSlug;
    const Mark = isSingleSelect ? RoundBox : SquareBox;
    return (
      <Pressable
        accessibilityRole={isSingleSelect ? 'radio' : 'checkbox'}
        accessibilityLabel={label}
        aria-checked={isSelected}
        onPress={onPress}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        {icon}
        <MediumFont numberOfLines={1} style={[styles.title, shouldShowEmptyCheck && styles.dimmed]}>
          {label}
        </MediumFont>
        <Mark selected={isSelected} color={fieldIconColor} />
      </Pressable>
    );
  };

  return (
    <>
      {shouldShowParentField ? (
        <>
          {renderRow(
            parentField.label,
            parentField.slug,
            () => onPressItem(parentField),
            <FieldIcon
              fieldType={parentField.field_type}
              width={16}
              height={16}
              primaryColor={fieldIconColor}
            />,
          )}
          {parts.length > 0 ? <ThinDivider /> : null}
        </>
      ) : null}
      {parts.map((part) => (
        <Fragment key={part.slug}>
          {renderRow(getPartLabel(part), nestedFieldAddress(parentField.slug, part.slug), () =>
            onPressItem(part, true),
          )}
        </Fragment>
      ))}
    </>
  );
}
