import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { readDuration } from '@/fields/dates/readDuration';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { numberText } from '@/fields/numberComparisons';
import { useTranslation } from '@/i18n/useTranslation';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { useDraft } from '@/ui/hooks/useDraft';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

export function DurationFieldEditModal() {
  return (
    <EditSheet name={Modal.durationFieldEditModal}>
      <DurationEditor />
    </EditSheet>
  );
}

const DurationEditor = observer(function DurationEditor() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, done, close } = useEditModal();
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const style = getSetting('durationfield', field.params, 'display_format');
  const units = getSetting('durationfield', field.params, 'duration_format');
  const [text, setText, firstText] = useDraft(field.slug, () =>
    formatTimeHumanizer(numberText(value), style, units),
  );
  const [isUnreadable, setIsUnreadable] = useState(false);

  const finish = () => {
    // The text is rounded to the displayed units: parsing it again would change an unedited value.
    if (text === firstText) {
      close();
      return;
    }
    const seconds = readDuration(text);
    if (seconds === undefined) setIsUnreadable(true);
    else done(seconds);
  };
  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <View style={styles.body}>
        <HighlightedInput
          testID="duration-input"
          accessibilityLabel={field.label}
          value={text}
          onChangeText={(changed) => {
            setText(changed);
            setIsUnreadable(false);
          }}
          onSubmitEditing={finish}
          autoCapitalize="none"
          placeholder={t('field-types.duration.defaults.placeholder')}
        />
        <EditMessage>{isUnreadable ? t('validation-errors.valid-parsing-duration') : ''}</EditMessage>
      </View>
    </>
  );
});
