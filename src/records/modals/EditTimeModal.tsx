import { observer } from 'mobx-react-lite';
import { getMinutesOfDay } from '@/fields/dates/timeOfDay';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { TimePickerDataProvider } from '@/ui/pickers/TimePickerDataProvider';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useEditModal } from './useEditModal';

export const EditTimeModal = observer(function EditTimeModal() {
  const { modalType } = useRecordModalData().editModal;
  const { opened, done, close } = useEditModal();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  if (modalType !== Modal.editTimeModal) return null;
  return (
    <TimePickerDataProvider
      isVisible
      // Not the current value: others may change it while the wheels are open.
      value={plainText(opened)}
      // The wheels return the time with its day, also when nobody has turned them.
      onChange={(time) => (getMinutesOfDay(time) === getMinutesOfDay(opened) ? close() : done(time))}
      handleClose={close}
      activeColor={adaptiveSolutionColor}
    />
  );
});
