/*
 * Turns a choice in the sheet into a complete `Mention`. `MembersTeamsModal` reports just an id
 * and a type; the title is looked up in the member store, and the id of the current application is
 * added.
 */
import { observer } from 'mobx-react-lite';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { MembersTeamsModal } from './MembersTeamsModal';
import { type Mention, MentionType } from './Mention';

type Props = {
  isVisible: boolean;
  mentionUserId: string;
  onMention: (mention: Mention) => void;
  onClose: () => void;
  onDonePress: () => void;
};

/** The mention picker of a rich-text editor: inserts the selected member or team. */
export const MentionUser = observer(function MentionUser({ onMention, ...sheet }: Props) {
  const { memberStore } = useStores();
  const { currentApplication } = useRecordModalData();

  // The type decides which collection is searched. An unknown team yields an empty title, and the
  // defaults keep the word "undefined" out of a member's title.
  const getTitle = (id: string, type: MentionType) => {
    if (type === MentionType.team) return memberStore.teams.find((team) => team.id === id)?.name ?? '';
    const { first_name: firstName = '', last_name: lastName = '' } =
      memberStore.membersById.get(id)?.fullName ?? {};
    return `${firstName} ${lastName}`;
  };
  return (
    <MembersTeamsModal
      {...sheet}
      onSelect={(id, type) =>
        onMention({ mentionId: id, title: getTitle(id, type), applicationId: currentApplication.id })
      }
    />
  );
});
