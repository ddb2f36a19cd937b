/*
 * Offers the phone types as a sheet of choices and hands the chosen one to the caller. Visibility
 * comes from the field store rather than from a prop, so closing means clearing the store's
 * current modal.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { phoneTypeNames, PhoneTypes } from '@/model/fields/phones';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { ChoiceRow } from '../sheets/ChoiceRow';
import { ChoiceSheet } from '../sheets/ChoiceSheet';
import { useSheetColor } from './useSheetColor';

type Props = {
  setValue: (type: PhoneTypes) => void;
  /**
   * Compared strictly with the numeric values, so undefined or an unknown number leaves every row
   * unselected.
   */
  selectedType?: number;
  headerColor?: string;
};

/** Visible while it is the field store's current modal. */
export const PhoneTypeEditor = observer(function PhoneTypeEditor({
  setValue,
  selectedType,
  headerColor,
}: Props) {
  const { t } = useTranslation();
  const { fieldStore } = useStores();
  const color = useSheetColor(headerColor);
  return (
    <ChoiceSheet
      isVisible={fieldStore.fieldEditModal === Modal.phoneTypeEditor}
      onClose={fieldStore.closeFieldEditModal}
      title={t('field-types.phone.defaults.phone-type-editor.label')}
      headerColor={color}
    >
      {phoneTypeNames.map((name) => (
        <ChoiceRow
          key={name}
          testID={`format-type-${name}`}
          title={t(`field-types.phone.settings.${name}`)}
          isSelected={selectedType === PhoneTypes[name]}
          color={color}
          onPress={() => {
            // The sheet doesn't close by itself here, so a choice first passes on its value and
            // then closes the modal.
            setValue(PhoneTypes[name]);
            fieldStore.closeFieldEditModal();
          }}
        />
      ))}
    </ChoiceSheet>
  );
});
