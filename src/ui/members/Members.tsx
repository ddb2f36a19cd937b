import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useSolutionMembers } from '@/stores/useSolutionMembers';
import { useStores } from '@/stores/useStores';
import { useSearch } from '@/utils/useSearch';
import { useUnsavedSelection } from '../hooks/useUnsaved';
import { HeaderDivider } from '../lists/dividers';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { SearchableList } from './SearchableList';
import { UserRender } from './UserRender';

type Props = {
  title?: string;
  isVisible: boolean;
  /** Receives the id of the first selected member, or an empty string. */
  onDone: (memberId: string) => void;
  onClose: () => void;
  /** Runs instead of `onClose` when the left button is pressed. */
  onClear?: () => void;
  leftComponent?: ComponentProps<typeof ModalHeader>['leftComponent'];
};

/**
 * The sheet for choosing a member of the solution. The caller sets the initial selection in `MemberSelectionStore`.
 */
export function Members({ isVisible, onClose, ...props }: Props) {
  return (
    <FormSheetModal testID="members-list-modal" isVisible={isVisible} onClose={onClose}>
      {isVisible ? <MemberList {...props} onClose={onClose} /> : null}
    </FormSheetModal>
  );
}

const MemberList = observer(function MemberList({
  title,
  onDone,
  onClose,
  onClear = onClose,
  leftComponent = 'cancel',
}: Omit<Props, 'isVisible'>) {
  const { t } = useTranslation();
  const { memberSelectionStore } = useStores();
  const { currentSolution } = useRecordModalData();
  const members = useSolutionMembers(currentSolution.id);
  const [found, search, setSearch] = useSearch(members, '', undefined, filterMembersByName);
  const selected = memberSelectionStore.selectedUserFieldValues;
  useUnsavedSelection(selected);
  return (
    <>
      <ModalHeader
        hasTopBar
        title={title ?? t('field-types.time-tracking.edit-modal.add-time-modal.member')}
        leftComponent={leftComponent}
        rightComponent="done"
        rightComponentAction={() => onDone(selected[0] ?? '')}
        onCancel={onClear}
      />
      <HeaderDivider />
      <SearchableList
        search={search}
        onSearch={setSearch}
        sections={[{ people: found }]}
        renderPerson={(member) => <UserRender item={member} />}
      />
    </>
  );
});
