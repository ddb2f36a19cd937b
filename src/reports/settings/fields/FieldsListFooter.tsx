/*
 * Lists the fields that the caller still offers and reports a press by slug or address. A plain
 * field becomes a checkbox row, while a compound one becomes a section that unfolds to show its
 * parts. Both kinds of row take the same props, so the list picks a component for each field and
 * passes everything on alike. The selection is not changed here: the caller updates its own lists
 * and renders the footer again with them.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { nestedFieldAddress } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { isNestedFieldByFieldStructure } from '@/model/fields/nestedFields';
import { NestedFields } from '@/ui/field-picker/NestedFields';
import { SectionTitle } from '@/ui/field-picker/SectionTitle';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { getFieldType } from '@/ui/fields/FieldItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { SquareBox } from '@/ui/lists/SquareBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  availableFields: readonly FieldModel[];
  /**
   * Compared with each offered field's own slug, to tell whether a compound field is already
   * visible as a whole.
   */
  selectedFieldSlugs: readonly string[];
  /** Receives the slug of the pressed field, or the address of a part. */
  callback: (slug: string) => void;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  divider: { marginVertical: 12 },
  title: { marginHorizontal: 16, marginBottom: 4, color: colors.texts.regular },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 32, gap: 14 },
  pressed: { opacity: 0.6 },
  label: { flex: 1, color: colors.texts.mediumGray },
  section: {
    marginHorizontal: 16,
    marginVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorSurface,
  },
}));

/** The fields that can be added. */
export function FieldsListFooter({ availableFields, selectedFieldSlugs, callback }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // An empty list drops the divider and the heading as well, so no title stands above nothing. The
  // hooks have already run at this point, which keeps their order the same between renders.
  if (availableFields.length === 0) return null;
  return (
    <View>
      <ThinDivider style={styles.divider} />
      <MediumFont testID="label-available-fields" style={styles.title}>
        {t('fields-to-display.available-fields')}
      </MediumFont>
      <GrowingRows>
        {availableFields.map((field) => {
          // Both components are defined at module level, so the type stays the same between
          // renders and an open section remains open. A component created inside this callback
          // would be a new type each time and lose that state.
          const Row = isNestedFieldByFieldStructure(field) ? AvailableNestedField : AvailableField;
          return (
            <Row
              key={field.slug}
              field={field}
              shouldHideParentField={selectedFieldSlugs.includes(field.slug)}
              onPress={callback}
            />
          );
        })}
      </GrowingRows>
    </View>
  );
}

type RowProps = {
  field: FieldModel;
  /** The compound field is visible itself, so only its parts can be added. */
  shouldHideParentField: boolean;
  onPress: (slug: string) => void;
};

/**
 * Leaves `shouldHideParentField` aside, since it only matters to a field with parts.
 */
const AvailableField = observer(function AvailableField({ field, onPress }: RowProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // The checkbox is constantly unchecked because a press adds the field, and a plain field that is
  // visible is no longer offered by `FieldsToDisplay`. The row therefore goes away instead of
  // turning checked.
  return (
    <Pressable
      testID={`available-field${field.label}`}
      accessibilityRole="checkbox"
      accessibilityLabel={field.label}
      aria-checked={false}
      onPress={() => onPress(field.slug)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <FieldIcon
        fieldType={getFieldType(field)}
        width={16}
        height={16}
        primaryColor={adaptiveSolutionColor}
      />
      <MediumFont numberOfLines={1} style={styles.label}>
        {field.label}
      </MediumFont>
      <SquareBox />
    </Pressable>
  );
});

/**
 * The parts are mounted only while the section is open. `isOpen` belongs to the section, so
 * opening one leaves the others as they are.
 */
const AvailableNestedField = observer(function AvailableNestedField({
  field,
  shouldHideParentField,
  onPress,
}: RowProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [isOpen, setIsOpen] = useState(false);
  // A part's slug alone does not say which compound field it belongs to, so a pressed part is
  // reported as an address built from both slugs. With a parent `address` and a part `city`, the
  // caller receives the result of `nestedFieldAddress('address', 'city')`; pressing the parent
  // itself gives plain `address`.
  return (
    <View style={styles.section}>
      <SectionTitle titleText={field.label} isActive={isOpen} onPress={() => setIsOpen(!isOpen)} />
      {isOpen ? (
        <NestedFields
          parentField={field}
          shouldShowParentField={!shouldHideParentField}
          shouldShowEmptyCheck
          fieldIconColor={adaptiveSolutionColor}
          onPressItem={({ slug }, isPart) => onPress(isPart ? nestedFieldAddress(field.slug, slug) : slug)}
        />
      ) : null}
    </View>
  );
});
