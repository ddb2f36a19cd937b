/*
 * Edits the members and owners of a team as two tabs of one sheet. Each tab is bound to the form
 * field of the same name, an array of member ids, so adding and removing write straight to the
 * form and nothing is handed over on closing. The form is found through context: the sheet has to
 * be rendered inside a react-hook-form provider.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { useController } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { LoadingIndicator } from '@/ui/feedback/LoadingIndicator';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { CloseIcon } from '@/ui/icons/icons';
import { UnderlinedTabs } from '@/ui/navigation/UnderlinedTabs';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useTheme } from '@/ui/theme/useTheme';
import { AddMembers } from './AddMembers';
import { MemberList } from './MemberList';
import type { TeamForm } from './useTeamForm';

/**
 * These words are form field names, tab keys and parts of translation keys at once, so renaming
 * one touches all three.
 */
type Kind = 'members' | 'owners';
const kinds: Kind[] = ['members', 'owners'];

/** With more members than this, the list of a tab can be searched. */
const MOST_WITHOUT_SEARCH = 5;

/**
 * Going back and dismissing the sheet both call onClose; the header's done button leads to onDone.
 * Neither undoes what was changed in the form.
 */
type Props = { isVisible: boolean; onClose: () => void; onDone: () => void };

/** The second sheet of a new team: who is in it, and who owns it. */
export const TeamMembersSettings = observer(function TeamMembersSettings({
  isVisible,
  onClose,
  onDone,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const [tab, setTab] = useKeptState<Kind>('tab of team members', () => 'members');
  return (
    <FormSheetModal testID="team-members-settings" isVisible={isVisible} onClose={onClose}>
      <LoadingIndicator>
        <ModalHeader
          title={t('member-directory.members')}
          headerColor={color}
          leftComponent="back"
          rightComponent="done"
          onCancel={onClose}
          onClose={onDone}
        />
        <UnderlinedTabs
          tabs={kinds.map((key) => ({ key, title: t(`member-directory.${key}`) }))}
          selected={tab}
          onPress={setTab}
          color={color}
        />
        <TeamPeople key={tab} kind={tab} />
      </LoadingIndicator>
    </FormSheetModal>
  );
});

/**
 * The sheet gives this a key per tab, so switching tabs mounts it afresh and a search typed in one
 * tab does not filter the other. The kind is part of the kept state's name for the same reason:
 * each tab has its own flag for adding.
 */
const TeamPeople = observer(function TeamPeople({ kind }: { kind: Kind }) {
  const { t } = useTranslation();
  const { activeAndInvitedMembers } = useStores().memberStore;
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { colors } = useTheme().currentTheme;
  const [isAdding, setIsAdding] = useKeptState(`is adding team ${kind}`, () => false);
  const { field } = useController<TeamForm, Kind>({ name: kind });
  const ids = field.value;
  const byId = useMemo(
    () => new Map(activeAndInvitedMembers.map((member) => [member.id, member])),
    [activeAndInvitedMembers],
  );
  // Follows the order of the ids, not of the store. An id without an active or invited member gets
  // no row but stays in the field: with ids a, x, b and x unknown, two rows are shown while
  // ids.length is 3.
  const members = ids.map((id) => byId.get(id)).filter((member) => member !== undefined);
  // The last owner cannot be removed here: with one owner id the row has no cross and a press does
  // nothing, with two either can go. Members can be removed down to none.
  const canRemove = kind === 'members' || ids.length > 1;
  return (
    <>
      <MemberList
        members={members}
        label={t('manage-teams.selected-users')}
        hasSearch={ids.length > MOST_WITHOUT_SEARCH}
        handleMemberPress={(id) => {
          // Passes a new array instead of changing the field's value in place.
          if (canRemove) field.onChange(ids.filter((other) => other !== id));
        }}
        renderMark={() => (canRemove ? <CloseIcon size={14} fill={colors.icon.regentGray} /> : null)}
        FooterComponent={
          <AddItemButton
            title={t(`member-directory.add-${kind}`)}
            color={color}
            onPress={() => setIsAdding(true)}
          />
        }
      />
      <AddMembers
        kind={kind}
        isVisible={isAdding}
        memberIds={ids}
        onChange={field.onChange}
        onClose={() => setIsAdding(false)}
      />
    </>
  );
});
