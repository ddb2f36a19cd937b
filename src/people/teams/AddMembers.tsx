/*
 * Lets people be ticked in a searchable list, for either the members or the owners of a team.
 * Choice begins with a draft of the ids it is given, each press on a row toggles one id in that
 * draft, and "Done" hands the resulting list to onChange. The rows come from the active and
 * invited members of the store, filtered by filterSystemRole and sorted by name or whatever order
 * alphabeticalSort gives.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { renewPeople } from '@/live/renewPeople';
import { filterSystemRole } from '@/model/people/memberChecks';
import { useStores } from '@/stores/useStores';
import { useDraft } from '@/ui/hooks/useDraft';
import { HeaderDivider } from '@/ui/lists/dividers';
import { SquareBox } from '@/ui/lists/SquareBox';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { toggleValue } from '@/utils/lists';
import { alphabeticalSort } from '../directory/memberTexts';
import { MemberList } from './MemberList';

type ChoiceProps = {
  kind: 'members' | 'owners';
  memberIds: string[];
  /**
   * Receives the complete new list of ids, not just those that were added or removed.
   */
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
  // Presses change this draft and leave memberIds as they are.
  const [ids, setIds] = useDraft(kind, () => memberIds);
  // Runs once after mounting. React takes what an effect returns as its cleanup, so renewPeople
  // must return nothing or a function, not a promise.
  useEffect(renewPeople, []);
  // Built from the draft on each render, so that each row can look up its mark without searching
  // the list.
  const chosen = new Set(ids);
  // Sorting depends on the store's list alone, so ticking a row does not sort everyone again.
  const members = useMemo(
    () => alphabeticalSort(filterSystemRole(activeAndInvitedMembers)),
    [activeAndInvitedMembers],
  );
  return (
    <>
      <ModalHeader
        title={t(`member-directory.add-${kind}`)}
        headerColor={color}
        leftComponent="none"
        rightComponent="done"
        // A team always has an owner.
        isActiveRightComponent={kind === 'members' || ids.length > 0}
        rightComponentAction={() => onChange(ids)}
        onClose={onClose}
      />
      <HeaderDivider />
      <MemberList
        members={members}
        handleMemberPress={(id) => setIds((held) => toggleValue(held, id))}
        hasSearch
        renderMark={(id) => <SquareBox testID="checkbox-view" selected={chosen.has(id)} color={color} />}
      />
    </>
  );
});
