import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { withAlpha } from '@/ui/colors';
import { useTheme } from '@/ui/theme/useTheme';
import { LogField } from './LogField';
import { useLogInputStyle } from './useLogInputStyle';
import { useTimeTrackingEdit } from './useTimeTrackingEdit';

const LONGEST_NOTE = 250;

export const LogNote = observer(function LogNote() {
  const styles = useLogInputStyle();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { timeLog, changeTimeLog } = useTimeTrackingEdit();
  const [isFocused, setIsFocused] = useState(false);
  const title = t('field-types.time-tracking.edit-modal.add-time-modal.note');
  return (
    <LogField title={title} isFocused={isFocused}>
      <TextInput
        testID="time-log-note"
        accessibilityLabel={title}
        multiline
        maxLength={LONGEST_NOTE}
        value={timeLog.note}
        onChangeText={(note) => changeTimeLog({ note })}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        placeholder={t('field-types.time-tracking.edit-modal.add-time-modal.note-placeholder')}
        placeholderTextColor={withAlpha(colors.texts.labelGray, 0.6)}
        keyboardAppearance={isLightTheme ? 'light' : 'dark'}
        style={[styles.input, styles.note]}
      />
    </LogField>
  );
});
