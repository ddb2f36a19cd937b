import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import { readDuration } from '@/fields/dates/readDuration';
import { useFormatTimeHumanizer } from '@/fields/dates/useFormatTimeHumanizer';
import { useTranslation } from '@/i18n/useTranslation';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { EditMessage } from '../modals/EditMessage';
import { LogField } from './LogField';
import { emptyRange } from './timeLogs';
import { useTimeTrackingEdit } from './useTimeTrackingEdit';

/**
 * The length of a log, typed as "1h 30m" or similar. Updated on every keystroke, because "Save" may be
 * pressed next.
 */
export const DurationInput = observer(function DurationInput() {
  const { t } = useTranslation();
  const { timeLog, changeTimeLog, isReadable, setIsReadable } = useTimeTrackingEdit();
  const { formatTimeHumanizer } = useFormatTimeHumanizer();
  const write = () => ({
    text: formatTimeHumanizer(timeLog.duration, DateDisplayFormat.standard, 'hh:mm'),
    log: { duration: timeLog.duration, time_range: timeLog.time_range },
  });
  // The log from which the text was formatted. The text is rounded and omits the time range, so restore this
  // log as long as the text is unedited.
  const [written, setWritten] = useKeptState('written duration of the log', write);
  const [text, setText] = useKeptState('typed duration of the log', () => written.text);
  const [isFocused, setIsFocused] = useState(false);
  // Show errors only after a pause, because a text is often invalid while it is being typed.
  const hasPaused = useDebounce(text, 1000) === text;

  const change = (typed: string) => {
    setText(typed);
    const seconds = readDuration(typed);
    setIsReadable(typed === written.text || seconds !== undefined);
    if (typed === written.text) changeTimeLog(written.log);
    else if (seconds !== undefined) changeTimeLog({ duration: seconds ?? 0, time_range: emptyRange });
  };
  const leave = () => {
    setIsFocused(false);
    if (!isReadable || text === written.text) return;
    const rewritten = write();
    setWritten(rewritten);
    setText(rewritten.text);
  };
  return (
    <View>
      <LogField title={t('field-types.time-tracking.edit-modal.add-time-modal.time')} isFocused={isFocused}>
        <FramedInput
          testID="duration-input"
          accessibilityLabel={t('field-types.time-tracking.edit-modal.add-time-modal.time')}
          value={text}
          onChangeText={change}
          onFocus={() => setIsFocused(true)}
          onBlur={leave}
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={t('field-types.time-tracking.edit-modal.add-time-modal.time-placeholder')}
        />
      </LogField>
      {!isReadable && hasPaused ? (
        <EditMessage>{t('validation-errors.valid-parsing-duration')}</EditMessage>
      ) : null}
    </View>
  );
});
