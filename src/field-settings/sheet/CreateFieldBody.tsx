/*
 * Turns the chosen field type into a form that starts with the type's settings and a label, and
 * shares it with the header, the controls, the footer and both modals. A sheet object passed down
 * by context carries what is not a form value, such as the slug of a new field. Closing from the
 * header, the footer or the menu, and the notice about a deletion, all use the same `leave`. The
 * starting values are taken at the first render, so another type needs a new mount, such as by a
 * `key` with the type's name.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { View } from 'react-native';
import { Config } from '@/fields/Config';
import { getLimitError, hasReachedFieldsLimit } from '@/fields/fieldLimits';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldType } from '@/model/fields/FieldType';
import { generateAppFieldLabel } from '@/model/fields/newField';
import { hasTable } from '@/stores/hasTable';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { SheetLoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { HeaderDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldFormValues } from '../generateField';
import { ChangeTypeModal } from '../type-picker/ChangeTypeModal';
import { useFieldHook } from '../useFieldHook';
import { FieldActionModal } from './FieldActionModal';
import { FieldSettings } from './FieldSettings';
import { createFieldSheet, FieldSheetContext } from './FieldSheetContext';
import { FieldsLimitError } from './FieldsLimitError';
import { Footer } from './Footer';
import { Header } from './Header';
import { LabelControl } from './LabelControl';
import { TabsCreateField } from './TabsCreateField';
import { useConfirmDiscard } from './useConfirmDiscard';

const useStyles = makeStyles(({ colors }) => ({
  sheet: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  info: { marginHorizontal: 16, marginTop: 16, color: colors.texts.gray },
  settings: { flex: 1, marginHorizontal: 16 },
}));

/** The form of the sheet. Nothing reaches the stores or the platform before Save. */
export const CreateFieldBody = observer(function CreateFieldBody({ newSlug }: { newSlug: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentApplication } = useRecordModalData();
  const { fieldType, isModifyField, openedField, structure } = useFieldHook();
  // This type gets a note above its label and shows its settings directly, without tabs.
  const isPrimaryField = fieldType.name === FieldType.recordtitlefield;
  // Created once, because the object holds maps and sets that other components fill: a new one on
  // each render would lose the registered editors and the chosen options. The stored type is
  // passed only while a field is modified and still has the type it was opened with; for a new
  // field or another type it is undefined.
  const [sheet] = useState(() =>
    createFieldSheet(
      newSlug,
      isModifyField && openedField?.name === fieldType.name ? fieldType.name : undefined,
    ),
  );
  // When a field is added, a label equal to the one in the type's config is still the translation
  // key of the type, so a label is generated from its translation. A label that differs is kept as
  // it stands, and so is that of a field being modified.
  const isNamed = isModifyField || fieldType.label !== Config(fieldType.name).label;
  // Fixed at the first render, so fields that join `structure` later change neither the starting
  // label nor the title of the menu.
  const [defaultLabel] = useState(() =>
    isNamed ? fieldType.label : generateAppFieldLabel(t(fieldType.label), structure, fieldType.name),
  );
  // With `shouldUnregister`, a setting leaves the form's values when its control unmounts, and
  // defaults without a control are not submitted. `label` comes after the spread, so it wins over
  // an entry of the same name in the params.
  const form = useForm<FieldFormValues>({
    mode: 'all',
    shouldUnregister: true,
    defaultValues: { ...fieldType.params, label: defaultLabel },
  });
  const [isChangingType, setIsChangingType] = useState(false);
  const [hasActions, setHasActions] = useState(false);
  const leave = useConfirmDiscard(form.control);
  // For a stored field, both the table and the field's slug in `structure` must still exist. A new
  // field depends on the table alone, which then also gives the name.
  useDeletedNotice(
    hasTable(currentApplication.id) &&
      (!openedField || structure.some(({ slug }) => slug === openedField.slug)),
    openedField?.label ?? currentApplication.name,
    leave,
  );
  // While it is saved, the field itself counts already.
  const isLimitReached =
    !isModifyField &&
    !form.formState.isSubmitting &&
    hasReachedFieldsLimit(fieldType.name, currentApplication.id);

  // Both providers also enclose the modals, so these can reach the form and the editors of this
  // very sheet.
  return (
    <FieldSheetContext value={sheet}>
      <FormProvider {...form}>
        <View testID="create-field" style={styles.sheet}>
          <SheetLoadingIndicator>
            <Header
              handleClose={leave}
              handleTypePress={() => setIsChangingType(true)}
              handleMorePress={() => setHasActions(true)}
            />
            <HeaderDivider />
            {isLimitReached ? <FieldsLimitError limitErrorMessage={getLimitError(fieldType.name)} /> : null}
            {isPrimaryField ? (
              <SmallFont style={styles.info}>{t('field-types.record-title.modify-info-title')}</SmallFont>
            ) : null}
            <LabelControl />
            {isPrimaryField ? (
              <View style={styles.settings}>
                <FieldSettings />
              </View>
            ) : (
              <TabsCreateField />
            )}
            <Footer handleClose={leave} isLimitReached={isLimitReached} />
          </SheetLoadingIndicator>
        </View>
        <ChangeTypeModal isVisible={isChangingType} onClose={() => setIsChangingType(false)} />
        <FieldActionModal
          isVisible={hasActions}
          setVisible={setHasActions}
          fieldLabel={defaultLabel}
          handleClose={leave}
        />
      </FormProvider>
    </FieldSheetContext>
  );
});
