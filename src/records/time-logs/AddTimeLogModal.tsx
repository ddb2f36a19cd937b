import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getRangeMilliseconds } from '@/fields/timeLogTotals';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import type { TimeLogModel } from '@/model/fields/TimeLogModel';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { Touchable } from '@/ui/buttons/Touchable';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { useUnsaved } from '@/ui/hooks/useUnsaved';
import { RemoveIcon } from '@/ui/icons/icons';
import { SegmentedController } from '@/ui/inputs/SegmentedController';
import { HeaderDivider } from '@/ui/lists/dividers';
import { FooterAction, FooterActionText, FooterContainer } from '@/ui/sheets/FooterControls';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { trimTexts } from '@/utils/typedTexts';
import { DurationInput } from './DurationInput';
import { LogDate } from './LogDate';
import { LogNote } from './LogNote';
import { MemberField } from './MemberField';
import { isTimeLogValid } from './timeLogs';
import { TimeRange } from './TimeRange';
import { useTimeTrackingEdit } from './useTimeTrackingEdit';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Receives the finished log. */
  onChange: (log: TimeLogModel) => void;
  /** Set for an existing log. */
  onDelete?: () => void;
};

const CANCEL_COLOR = '#828688';

const useStyles = makeStyles(({ accents }) => ({
  body: { flex: 1 },
  content: { gap: 16, padding: 16, paddingBottom: 32 },
  delete: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44, gap: 10 },
  deleteText: { color: accents.error },
}));

/** Adds or edits the log in `useTimeTrackingEdit`. */
export const AddTimeLogModal = observer(function AddTimeLogModal({ isVisible, onClose, ...props }: Props) {
  const { setIsReadable } = useTimeTrackingEdit();
  const close = () => {
    setIsReadable(true);
    onClose();
  };
  return (
    <FormSheetModal testID="time-log-editor" isVisible={isVisible} onClose={close}>
      {isVisible ? <TimeLogEditor {...props} close={close} /> : null}
    </FormSheetModal>
  );
});

type EditorProps = Pick<Props, 'onChange' | 'onDelete'> & { close: () => void };

const TimeLogEditor = observer(function TimeLogEditor({ onChange, onDelete, close }: EditorProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { timeLog, isReadable } = useTimeTrackingEdit();
  const [opened] = useKeptState('opened log', () => timeLog);
  useUnsaved(!isReadable || !isEqual(timeLog, opened));
  return (
    <>
      <ModalHeader
        hasTopBar
        leftComponent="none"
        rightComponent="none"
        title={t(
          onDelete
            ? 'field-types.time-tracking.edit-modal.add-time-modal.edit-time-title'
            : 'field-types.time-tracking.edit-modal.add-time-log',
        )}
      />
      <HeaderDivider />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        <MemberField />
        <TimeLogFormat />
        {onDelete ? (
          <Touchable
            testID="add-log-delete-button"
            onPress={() => {
              onDelete();
              close();
            }}
            style={styles.delete}
          >
            <RemoveIcon size={20} fill={Colors.custom10} />
            <MediumFont style={styles.deleteText}>
              {t('field-types.time-tracking.edit-modal.add-time-modal.delete-time-title')}
            </MediumFont>
          </Touchable>
        ) : null}
      </KeyboardScrollView>
      <FooterContainer>
        <FooterAction isCancel color={CANCEL_COLOR} onPress={close}>
          <FooterActionText color={CANCEL_COLOR}>{t('common.cancel')}</FooterActionText>
        </FooterAction>
        <FooterAction
          testID="save-time-log"
          color={adaptiveSolutionColor}
          disabled={!isReadable || !isTimeLogValid(timeLog)}
          onPress={() => {
            onChange(trimTexts(timeLog));
            close();
          }}
        >
          <FooterActionText primary color={adaptiveSolutionColor}>
            {t('common.save')}
          </FooterActionText>
        </FooterAction>
      </FooterContainer>
    </>
  );
});

/** A log is entered as a duration or as a time range. */
const TimeLogFormat = observer(function TimeLogFormat() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { timeLog, setIsReadable } = useTimeTrackingEdit();
  const [format, setFormat] = useKeptState<number>('format of the log', () => {
    const isRangeOnly = !timeLog.duration && getRangeMilliseconds(timeLog.time_range) !== undefined;
    return isRangeOnly ? 1 : 0;
  });
  return (
    <View style={{ gap: 16 }}>
      <SegmentedController
        testID="time-track-format-segmented-control"
        values={[
          t('field-types.time-tracking.edit-modal.add-time-modal.time-log-format.duration'),
          t('field-types.time-tracking.edit-modal.add-time-modal.time-log-format.time-range'),
        ]}
        selectedIndex={format}
        tintColor={adaptiveSolutionColor}
        onChange={({ nativeEvent }) => {
          // An invalid text is discarded together with its input.
          setIsReadable(true);
          setFormat(nativeEvent.selectedSegmentIndex);
        }}
      />
      {format === 0 ? <DurationInput /> : <TimeRange />}
      <LogDate />
      <LogNote />
    </View>
  );
});
