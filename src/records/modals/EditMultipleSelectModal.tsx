/*
 * Lets a member tick several of a field's choices in a tall sheet. Presses change only the local
 * selection, and the form gets the whole list once "Done" runs finish, which was given a callback
 * that passes the selection to done. The same finishRef goes to the choice list, so that the list
 * and the header work on one pending step.
 */
import { observer } from 'mobx-react-lite';
import { type RefObject, useRef } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { Modal } from '@/model/records/Modal';
import { toggleValue } from '@/utils/lists';
import { ChoiceList, type Queries } from './ChoiceList';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useChosen } from './useChosen';
import { useEditModal } from './useEditModal';
import { useNewChoice } from './useNewChoice';

/**
 * One shared array keeps the same identity between renders, where a literal in the component would
 * hand the list a new prop every time.
 */
const noChoices: ChoiceModel[] = [];

export function EditMultipleSelectModal() {
  // Held outside the sheet's content, which is unmounted on closing, so the ref outlives a single
  // opening.
  const queries = useRef<Queries>({});
  return (
    <EditSheet name={Modal.selectMultipleSelect} isTall>
      <MultipleSelect queries={queries} />
    </EditSheet>
  );
}

const MultipleSelect = observer(function MultipleSelect({ queries }: { queries: RefObject<Queries> }) {
  const { t } = useTranslation();
  const { field, value, done } = useEditModal();
  const [selected, setSelected] = useChosen(field, value);
  const { finishRef, finish } = useNewChoice(() => done(selected));
  return (
    <>
      <EditSheetHeader title={t('multiple-select.select-values')} onDone={finish} />
      <ChoiceList
        choices={field.params.choices ?? noChoices}
        selectedChoices={selected}
        onPress={(choice) => setSelected(toggleValue(selected, choice.value))}
        queries={queries}
        finishRef={finishRef}
      />
    </>
  );
});
