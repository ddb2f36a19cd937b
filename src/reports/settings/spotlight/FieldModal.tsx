import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { FieldPicker } from '@/ui/field-picker/FieldPicker';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';

interface Props {
  isVisible: boolean;
  fields: readonly FieldModel[];
  /** The condition's field, which is not offered again. */
  currentSlug: string;
  onClose: () => void;
  /** Not called when the field stays the same. */
  onChange: (field: FieldModel) => void;
}

/** The sheet that selects the field of a highlighting condition. */
export function FieldModal({ isVisible, fields, currentSlug, onClose, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <FormSheetModal testID="change-field-modal" isVisible={isVisible} onClose={onClose}>
      <FieldPicker
        headerTitle={t('group.choose-field')}
        availableFields={fields.filter(({ slug }) => slug !== currentSlug)}
        selectedSlug=""
        viewControlType={ViewControlType.Spotlight}
        onDone={(slug) => {
          const chosen = fields.find((field) => field.slug === slug);
          if (chosen) onChange(chosen);
          onClose();
        }}
      />
    </FormSheetModal>
  );
}
