import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { isLabelFree } from '@/model/fields/isLabelFree';
import { useIsLowWindow } from '@/ui/hooks/useIsLowWindow';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { FieldTitleInput } from '@/ui/inputs/FieldTitleInput';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import type { FieldFormValues } from '../generateField';
import { useFieldHook } from '../useFieldHook';
import { FieldSheetContext } from './FieldSheetContext';

const MAX_LABEL_LENGTH = 50;

/** The field's name. */
export const LabelControl = observer(function LabelControl() {
  const { t } = useTranslation();
  const { newSlug } = useContext(FieldSheetContext);
  const { fieldSlug = newSlug, structure, isModifyField, openedField } = useFieldHook();
  const { field, fieldState } = useController<FieldFormValues, 'label'>({
    name: 'label',
    rules: {
      validate: (label) =>
        // Whoever changes a setting need not find another name for a field that shares its own.
        (isModifyField && label === openedField?.label) ||
        isLabelFree(label, structure, fieldSlug) ||
        t('field-types.text.errors.isUnique'),
    },
  });
  // On phones, the keyboard would cover the settings.
  const input = useAutoFocus(useIsTablet() && !isModifyField);
  return (
    <View style={{ marginHorizontal: 16, marginTop: useIsLowWindow() ? 8 : 16, marginBottom: 8 }}>
      <FieldTitleInput
        inputRef={input}
        value={field.value}
        onChangeText={field.onChange}
        onBlur={field.onBlur}
        // The suggested name of a new field is there to be replaced.
        selectTextOnFocus={!isModifyField && !fieldState.isDirty}
        errorText={fieldState.error?.message}
        maxLength={MAX_LABEL_LENGTH}
      />
    </View>
  );
});
