import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { initialDateRange } from '@/fields/dates/dateRangeEditing';
import type { DateRangeValue } from '@/fields/dates/DateValue';
import { useDraft } from '@/ui/hooks/useDraft';
import { RangeEditor } from '@/ui/pickers/RangeEditor';
import { isEqual } from '@/utils/lists';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';

/** The caller holds the focus, so that it survives closing the modal. */
type Props = Omit<ComponentProps<typeof RangeEditor>, 'range' | 'setRange'> & {
  /** Completes the draft when "Done" is pressed. */
  complete: (range: DateRangeValue) => DateRangeValue;
};

/** Edits the date range of a record. */
export const RangeSheet = observer(function RangeSheet({ complete, ...props }: Props) {
  const { field, value, done, close } = useEditModal();
  const [range, setRange, firstRange] = useDraft(field.slug, () =>
    initialDateRange(value as DateRangeValue | null),
  );
  // If the dates are unchanged, keep the stored value, which has additional properties, and may have one end only.
  const isUnchanged = [range, complete(range)].some((edited) => isEqual(edited, firstRange));
  const finish = () => (isUnchanged ? close() : done(complete(range)));
  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <RangeEditor {...props} range={range} setRange={setRange} />
    </>
  );
});
