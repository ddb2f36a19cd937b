import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { useParams } from '@/navigation/useParams';
import type { SheetParams } from '@/stores/SolutionIdContext';
import { FieldPicker } from '@/ui/field-picker/FieldPicker';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    chooseField: SheetParams & {
      fieldList: FieldModel[];
      activeField: FieldModel | undefined;
      /** Whether "No Selection" is offered, as it is by default. */
      emptySelection?: boolean;
      /** The translation key of the title. */
      headerTitle?: string;
      /** Receives undefined when no field is selected. Not called when the selection stays the same. */
      onFieldSelect: (field: FieldModel | undefined) => void;
    };
  }
}

/** The sheet that selects a field for a setting of the report. */
export function ChooseField() {
  const { fieldList, activeField, emptySelection, headerTitle, onFieldSelect } = useParams('chooseField');
  const { t } = useTranslation();
  const navigation = useNavigation();
  const selectedSlug = activeField?.slug ?? '';
  return (
    <FieldPicker
      headerTitle={t(headerTitle ?? 'group.choose-field')}
      availableFields={fieldList}
      selectedSlug={selectedSlug}
      hasNoSelection={emptySelection ?? true}
      onCancel={navigation.goBack}
      onDone={(slug) => {
        if (slug !== selectedSlug) onFieldSelect(fieldList.find((field) => field.slug === slug));
        navigation.goBack();
      }}
    />
  );
}
