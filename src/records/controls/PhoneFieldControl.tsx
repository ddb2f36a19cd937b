import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { readPhones } from '@/fields/readPhones';
import { useTranslation } from '@/i18n/useTranslation';
import { PhoneDisplayFormat, type PhoneEntry } from '@/model/fields/phones';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { CallIcon, MessageIcon } from '@/ui/icons/contactIcons';
import { GrowingList } from '@/ui/lists/GrowingList';
import { useUserProfilePreview } from '@/ui/members/useUserProfilePreview';
import { FormatView } from '@/ui/phones/FormatView';
import { usePhoneHook } from '@/ui/phones/usePhoneHook';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { FieldWrapper } from './parts/FieldWrapper';
import { useFieldControl } from './parts/useFieldControl';

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 20 },
  phone: { flex: 1 },
  disabled: { opacity: 0.5 },
}));

export const PhoneFieldControl = observer(function PhoneFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const { phoneEditorStore } = useStores();
  const phones = readPhones(useRecordForm().getValue(field.slug));
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.phoneEditor);
  const isEmpty = phones.length === 0;
  const openEditor = () => {
    if (isEmpty) phoneEditorStore.setActiveEditPhone(0);
    showFieldEditor();
  };
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      disabled={!editable}
      hasButtons={!isEmpty}
      onPress={openEditor}
    >
      {isEmpty ? (
        <ValueWithArrow hasArrow={editable} testID="add-phone-plus-button">
          <RecordPlaceholder />
        </ValueWithArrow>
      ) : (
        <GrowingList>
          {phones.map((phone, index) => (
            <Phone key={phone.id ?? index} phone={phone} format={field.params.display_format} />
          ))}
        </GrowingList>
      )}
    </FieldWrapper>
  );
});

function Phone({ phone, format }: { phone: PhoneEntry; format?: string | null }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { getTransformPhone } = usePhoneHook();
  const { sendSMS, makeCall } = useUserProfilePreview();
  const number = getTransformPhone(phone);
  const button = {
    disabled: !phone.phone_number,
    hitSlop: { top: 10, bottom: 10, left: 10 },
    style: !phone.phone_number && styles.disabled,
  };
  return (
    <View style={styles.row}>
      <View style={styles.phone}>
        <FormatView
          type={format || PhoneDisplayFormat.number_with_flag}
          value={number}
          flag={phone.phone_country?.toUpperCase()}
          typePhone={phone.phone_type}
          centered={false}
          editStyleFormat
          mediumSize
        />
      </View>
      <Touchable
        {...button}
        accessibilityLabel={t('accessibility.send-message', { number })}
        // Some devices cannot send text messages.
        onPress={() => void sendSMS(number).catch(() => undefined)}
      >
        <MessageIcon fill={colors.icon.regentGray} />
      </Touchable>
      <Touchable
        {...button}
        accessibilityLabel={t('accessibility.call', { number })}
        onPress={() => void makeCall(number)}
      >
        <CallIcon fill={colors.icon.regentGray} />
      </Touchable>
    </View>
  );
}
