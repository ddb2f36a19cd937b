/*
 * Lets a member pick one choice, or none, from a tall sheet. A press saves at once and then runs
 * finish, the same function that "Done" uses, and finish was given close as its last step. There
 * is no draft of the selection: the list shows the form's current value as selected.
 */
import { observer } from 'mobx-react-lite';
import { type RefObject, useMemo, useRef } from 'react';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { singleSelectNoChoice } from '@/model/fields/newChoice';
import { Modal } from '@/model/records/Modal';
import { ChoiceList, type Queries } from './ChoiceList';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';
import { useNewChoice } from './useNewChoice';

export function EditSingleSelectModal() {
  // Kept outside the content, which is unmounted whenever the sheet closes.
  const queries = useRef<Queries>({});
  return (
    <EditSheet name={Modal.selectSingleSelect} isTall>
      <SingleSelect queries={queries} />
    </EditSheet>
  );
}

/** Selecting a choice saves it and closes the modal. */
const SingleSelect = observer(function SingleSelect({ queries }: { queries: RefObject<Queries> }) {
  const { t } = useTranslation();
  const { field, value, choose, close } = useEditModal();
  const { choices: fieldChoices } = field.params;
  // The entry for no choice comes first and is there even if the field has no choices, so a
  // selection can be taken back.
  const choices = useMemo(() => [singleSelectNoChoice, ...(fieldChoices ?? [])], [fieldChoices]);
  const { finishRef, finish } = useNewChoice(close);
  return (
    <>
      <EditSheetHeader title={t('filter.single-select')} onDone={finish} />
      <ChoiceList
        choices={choices}
        selectedChoices={plainText(value)}
        onPress={(choice) => {
          // Staying open leaves the closing to finish, so the sheet is not closed by two calls.
          // The choice must be saved before that.
          choose(choice.value, { staysOpen: true });
          finish();
        }}
        queries={queries}
        finishRef={finishRef}
      />
    </>
  );
});
