import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import type { RecordModel } from '@/model/records/RecordModel';
import { filterSolutionTeams, getMentionMembers } from '@/stores/memberPermissions';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { HeaderDivider } from '../lists/dividers';
import { SearchableList } from '../members/SearchableList';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { MentionType } from './Mention';
import { MentionSection } from './MentionSection';

type Props = {
  isVisible: boolean;
  mentionUserId: string;
  onSelect: (id: string, type: MentionType) => void;
  onDonePress: () => void;
  onClose: () => void;
};

/** The sheet of members and teams that can be mentioned in the open record. */
export function MembersTeamsModal({ isVisible, onClose, ...props }: Props) {
  return (
    <FormSheetModal testID="mention-list-modal" isVisible={isVisible} onClose={onClose}>
      {isVisible ? <MembersAndTeams {...props} onClose={onClose} /> : null}
    </FormSheetModal>
  );
}

const MembersAndTeams = observer(function MembersAndTeams(props: Omit<Props, 'isVisible'>) {
  const { mentionUserId, onSelect, onDonePress, onClose } = props;
  const { t } = useTranslation();
  const { currentSolution, currentApplication, currentRecord } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [search, setSearch] = useState('');

  const permitted = getMentionMembers({
    currentRecord: currentRecord as RecordModel | undefined,
    currentApplication,
    solutionPermissions: currentSolution.permissions,
  });
  const members = search ? filterMembersByName(permitted, search) : permitted;
  const teams = filterSolutionTeams({ solutionId: currentSolution.id, currentApplication, search });
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('kavro-doc.mention.title')}
        rightComponent="done"
        rightComponentAction={onDonePress}
        onCancel={onClose}
      />
      <HeaderDivider />
      <SearchableList search={search} onSearch={setSearch}>
        <MentionSection
          title={t('kavro-doc.mention.member')}
          items={members}
          selectedId={mentionUserId}
          color={adaptiveSolutionColor}
          onSelect={(id) => onSelect(id, MentionType.member)}
        />
        <MentionSection
          title={t('kavro-doc.mention.team')}
          items={teams.map(({ id, name }) => ({ id, fullName: { first_name: name, last_name: '' } }))}
          selectedId={mentionUserId}
          color={adaptiveSolutionColor}
          onSelect={(id) => onSelect(id, MentionType.team)}
        />
      </SearchableList>
    </>
  );
});
