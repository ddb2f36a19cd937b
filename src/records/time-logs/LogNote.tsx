import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { EditMessage } from '../modals/EditMessage';
import { LogField } from './LogField';
import { useTimeTrackingEdit } from './useTimeTrackingEdit';

const LONGEST_NOTE = 250;

const styles = StyleSheet.create({
  note: { height: 150, paddingVertical: 10, textAlignVertical: 'top' },
});

export const LogNote = observer(function LogNote() {
  const { t } = useTranslation();
  const { timeLog, changeTimeLog } = useTimeTrackingEdit();
  const [isFocused, setIsFocused] = useState(false);
  const title = t('field-types.time-tracking.edit-modal.add-time-modal.note');
  return (
    <View>
      <LogField title={title} isFocused={isFocused}>
        <FramedInput
          testID="time-log-note"
          accessibilityLabel={title}
          multiline
          maxLength={LONGEST_NOTE}
          value={timeLog.note}
          onChangeText={(note) => changeTimeLog({ note })}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder={t('field-types.time-tracking.edit-modal.add-time-modal.note-placeholder')}
          style={styles.note}
        />
      </LogField>
      <EditMessage>
        {(timeLog.note?.length ?? 0) >= LONGEST_NOTE
          ? t('validation-errors.max-length-text-area', { $maxLength: LONGEST_NOTE })
          : ''}
      </EditMessage>
    </View>
  );
});
