import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { filterSystemRole } from '@/model/people/memberChecks';
import { useStores } from '@/stores/useStores';
import { HeaderDivider } from '@/ui/lists/dividers';
import { SquareBox } from '@/ui/lists/SquareBox';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { alphabeticalSort } from '../directory/memberTexts';
import { MemberList } from './MemberList';

type ChoiceProps = {
  kind: 'members' | 'owners';
  memberIds: string[];
  onChange: (memberIds: string[]) => void;
  onClose: () => void;
};

/** Chooses the members or the owners of a team; closing it without "Done" changes nothing. */
export function AddMembers({ isVisible, ...props }: ChoiceProps & { isVisible: boolean }) {
  return (
    <FormSheetModal testID="add-members-modal" isVisible={isVisible} onClose={props.onClose}>
      <Choice {...props} />
    </FormSheetModal>
  );
}

const Choice = observer(function Choice({ kind, memberIds, onChange, onClose }: ChoiceProps) {
  const { t } = useTranslation();
  const { activeAndInvitedMembers } = useStores().memberStore;
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const [chosen, setChosen] = useState<ReadonlySet<string>>(() => new Set(memberIds));
  const members = useMemo(
    () => alphabeticalSort(filterSystemRole(activeAndInvitedMembers)),
    [activeAndInvitedMembers],
  );
  const toggle = (id: string) =>
    setChosen((ids) => new Set(ids.has(id) ? [...ids].filter((other) => other !== id) : [...ids, id]));
  return (
    <>
      <ModalHeader
        title={t(`member-directory.add-${kind}`)}
        headerColor={color}
        leftComponent="none"
        rightComponent="done"
        // A team always has an owner.
        isActiveRightComponent={kind === 'members' || chosen.size > 0}
        rightComponentAction={() => onChange([...chosen])}
        onClose={onClose}
      />
      <HeaderDivider />
      <MemberList
        members={members}
        handleMemberPress={toggle}
        hasSearch
        renderMark={(id) => <SquareBox testID="checkbox-view" selected={chosen.has(id)} color={color} />}
      />
    </>
  );
});
