import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { ViewControlType } from '@/model/reports/ViewControlType';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { FieldPicker } from './FieldPicker';

type Props = {
  isVisible: boolean;
  /** The slug that is selected when the sheet opens. */
  fieldSlug?: string;
  availableFields: FieldModel[];
  viewControlType: ViewControlType;
  onClose: () => void;
  /** Receives undefined when no field is selected. */
  onDonePress: (slug: string | undefined) => void;
};

/** The sheet that selects the field of a sort rule, a group level or a condition. */
export function FieldModalNew({
  isVisible,
  fieldSlug = '',
  availableFields,
  viewControlType,
  onClose,
  onDonePress,
}: Props) {
  const { t } = useTranslation();
  return (
    <FormSheetModal testID="change-field-modal" isVisible={isVisible} onClose={onClose}>
      <FieldPicker
        headerTitle={t('group.choose-field')}
        availableFields={availableFields}
        selectedSlug={fieldSlug}
        shouldDisplayNestedFields
        viewControlType={viewControlType}
        onDone={(slug) => onDonePress(slug || undefined)}
      />
    </FormSheetModal>
  );
}
