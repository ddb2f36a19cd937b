import { View } from 'react-native';
import type { WallClockText } from '@/fields/dates/WallClock';
import { useTranslation } from '@/i18n/useTranslation';
import { TimeWheel } from '@/platform/TimeWheel';
import { useDraft } from '../hooks/useDraft';
import { HeaderDivider } from '../lists/dividers';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { ClearButton } from './ClearButton';
import { formatDateWithTime, getShownMinutes } from './pickerDates';

/** The date is wall-clock text, see `getDisplayDate`: the wheel starts at the time it reads. */
type TimeValue = { date: WallClockText };
type ChangedValue<T extends TimeValue> = Omit<T, 'date'> & { date: string };

export interface ChooseTimeModalProps<T extends TimeValue> {
  value: T;
  /** Receives the value with its new date, or with an empty string after Clear. */
  onChange: (value: ChangedValue<T>) => void;
  /** Receives the new date first, to be reused when a time is added again. */
  setDefaultTime?: (date: string) => void;
  isVisible: boolean;
  handleClose: () => void;
  is12hFormat: boolean;
  activeColor?: string;
  hasClear?: boolean;
  /** Whether to convert the result to UTC; otherwise the selected time is written as is. */
  isTimeInUTC?: boolean;
}

const useStyles = makeStyles(() => ({
  // In a low window it loses its first and last rows, and not the button below it.
  wheel: {
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 16,
    overflow: 'hidden',
  },
  bottom: { height: 24 },
}));

export function ChooseTimeModal<T extends TimeValue>(props: ChooseTimeModalProps<T>) {
  return (
    <ModalWrapper
      testId="choose-time-modal"
      isDefaultPaddings={false}
      isVisible={props.isVisible}
      onClose={props.handleClose}
    >
      <ChooseTimeBody key={props.value.date} {...props} />
    </ModalWrapper>
  );
}

function ChooseTimeBody<T extends TimeValue>({
  value,
  onChange,
  setDefaultTime,
  handleClose,
  is12hFormat,
  activeColor,
  hasClear = false,
  isTimeInUTC = true,
}: ChooseTimeModalProps<T>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, text } = useTheme().currentTheme;
  // The sheet around this one names its draft by the slug of its field, which can be "time". No slug contains a blank.
  const [minutes, setMinutes] = useDraft('chosen time', () => getShownMinutes(value.date));

  const finish = (date: string) => {
    setDefaultTime?.(date);
    onChange({ ...value, date });
    handleClose();
  };
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('field-types.date.edit.choose-time')}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={() => finish(formatDateWithTime(value.date, minutes, isTimeInUTC))}
        headerColor={activeColor}
      />
      <HeaderDivider />
      <View style={styles.wheel}>
        <TimeWheel
          minutes={minutes}
          onChange={setMinutes}
          is12hFormat={is12hFormat}
          textColor={colors.texts.title}
          fontFamily={text.family.medium}
          labels={{
            hours: t('field-types.duration.settings.hours'),
            minutes: t('field-types.duration.settings.minutes'),
          }}
        />
      </View>
      <HeaderDivider />
      {hasClear ? <ClearButton onPress={() => finish('')} /> : <View style={styles.bottom} />}
    </>
  );
}
