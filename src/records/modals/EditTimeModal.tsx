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
  const { value, done, close } = useEditModal();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  if (modalType !== Modal.editTimeModal) return null;
  return (
    <TimePickerDataProvider
      isVisible
      value={plainText(value)}
      // The wheels return the time with its day, also when nobody has turned them.
      onChange={(time) => (getMinutesOfDay(time) === getMinutesOfDay(value) ? close() : done(time))}
      handleClose={close}
      activeColor={adaptiveSolutionColor}
    />
  );
});
