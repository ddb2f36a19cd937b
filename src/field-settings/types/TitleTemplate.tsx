/*
 * Edits the template from which record titles are generated, drawn as a row of field chips and
 * fixed texts. The template string of the parent is the only state: each render parses it into
 * items, and adding or removing a field changes those items, turns them back into a string and
 * hands that to `onChange`. The result shows once the parent passes it back as `template`. An item
 * that matches no available field becomes an invalid chip, which can still be removed.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { stringTemplateToTemplateStructure, type TemplateItem } from '@/fields/recordTitle';
import {
  addTemplateField,
  availableTitleFieldsStructure,
  removeTemplateItem,
  templateStructureToStringTemplate,
} from '@/fields/titleTemplate';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { hiddenFields } from '@/model/reports/filterFields';
import { ModalScreens } from '@/navigation/routes';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { getFieldType } from '@/ui/fields/FieldItem';
import { CloseIcon } from '@/ui/icons/icons';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { sortBy } from '@/utils/sortBy';

/**
 * Limits the visible text of a chip. A label of 21 characters stays whole, while one of 22 is cut
 * to its first 21 and gets three dots.
 */
const MAX_NAME_LENGTH = 21;

const useStyles = makeStyles(({ colors }) => ({
  hint: { marginBottom: 16, color: colors.texts.gray },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'flex-start',
    gap: 8,
    minHeight: 112,
    marginBottom: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  text: { color: colors.texts.regular },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 28,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  error: { marginBottom: 12 },
}));

/**
 * `onChange` receives the whole new template, not the change. `error` is only displayed: fields
 * can be added and removed while it is set.
 */
type Props = { template: string; error?: string; onChange: (template: string) => void };

/** The fields and texts that make up a generated title. Texts can only be shown here. */
export const TitleTemplate = observer(function TitleTemplate({ template, error, onChange }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  const { structure } = useRecordModalData().currentApplication;
  // Serves both the sheet and the lookup of chips. The order matters to the sheet alone, as chips
  // are found by slug.
  const fields = sortBy(availableTitleFieldsStructure(structure), ({ label }) => label.toLowerCase());
  const items = stringTemplateToTemplateStructure(template);
  const change = (changed: TemplateItem[]) => onChange(templateStructureToStringTemplate(changed));

  // Hidden fields are left out of the choice but not out of `fields`, so a template that already
  // holds one can still show its label.
  const addField = () =>
    openSheet(ModalScreens.selectFieldModal, {
      headerTitle: t('common.select-field'),
      availableFields: fields.filter(({ slug }) => !hiddenFields.includes(slug)),
      selectedSlug: '',
      shouldDisplayNestedFields: false,
      shouldCheckFieldForAvailable: true,
      // Without a slug `onChange` isn't called and the template stays as it is.
      onDone: (slug) => {
        if (slug) change(addTemplateField(items, slug));
      },
    });
  // Texts are trimmed for display only, and blank ones get no element. Both stay unchanged in
  // `items`, so the index given to `removeTemplateItem` must count them too: with a field, a blank
  // text and another field, the second chip passes 2. The index also tells apart two chips of the
  // same field.
  return (
    <>
      <SmallFont style={styles.hint}>{t('field-types.record-title.auto-generated-title')}</SmallFont>
      <View testID="title-template" style={styles.box}>
        {items.map((item, index) =>
          item.isField ? (
            <TemplateField
              key={index}
              field={fields.find(({ slug }) => item.isValid && slug === item.value)}
              onRemove={() => change(removeTemplateItem(items, index))}
            />
          ) : item.value.trim() ? (
            <MediumFont key={index} testID="template-text" style={styles.text}>
              {item.value.trim()}
            </MediumFont>
          ) : null,
        )}
      </View>
      {error ? (
        <ErrorText Font={SmallFont} testID="template-error" style={styles.error}>
          {error}
        </ErrorText>
      ) : null}
      <AddItemButton
        title={t('field-types.record-title.select-fields')}
        color={adaptiveSolutionColor}
        onPress={addField}
      />
    </>
  );
});

type TemplateFieldProps = {
  /** Undefined when the table no longer has it. */
  field: FieldModel | undefined;
  onRemove: () => void;
};

/**
 * Draws one chip. `field` is also undefined for an item that the parser marked as not valid. The
 * chip then has the invalid label, no icon and the error tint, but keeps its remove button, whose
 * accessibility label has the name uncut.
 */
const TemplateField = observer(function TemplateField({ field, onRemove }: TemplateFieldProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor, isLightTheme, theme } = useAdaptiveSolutionColor();
  const name = field?.label ?? t('field-types.record-title.invalid-field-label');
  // The error tint is stronger in the dark theme, 0.22 instead of 0.12. The solution color has
  // 0.12 in both themes.
  const tint = field
    ? withAlpha(adaptiveSolutionColor, 0.12)
    : withAlpha(theme.colors.main.error, isLightTheme ? 0.12 : 0.22);
  return (
    <View testID="template-field" style={[styles.field, { backgroundColor: tint }]}>
      {field ? (
        <FieldIcon
          fieldType={getFieldType(field)}
          width={14}
          height={14}
          primaryColor={adaptiveSolutionColor}
        />
      ) : null}
      <SmallFont style={styles.text}>
        {name.length > MAX_NAME_LENGTH ? `${name.slice(0, MAX_NAME_LENGTH)}...` : name}
      </SmallFont>
      <Touchable
        testID="remove-button"
        accessibilityLabel={t('accessibility.remove-item', { name })}
        hitSlop={10}
        onPress={onRemove}
      >
        <CloseIcon size={10} fill={theme.colors.texts.gray} />
      </Touchable>
    </View>
  );
});
