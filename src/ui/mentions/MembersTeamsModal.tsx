/*
 * Lets the user search for and pick one member or team to mention. The outer component owns the
 * sheet, and `MembersAndTeams` builds its content from the stores and the record data. Permitted
 * members and teams are each narrowed by the search text, shaped alike as people and handed to
 * `SearchableList` as sections. A press reports the id together with the type of the section it
 * came from; closing and confirming are left to the parent.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { filterMembersByName } from '@/model/people/filterMembersByName';
import type { RecordModel } from '@/model/records/RecordModel';
import { filterSolutionTeams, getMentionMembers } from '@/stores/memberPermissions';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { HeaderDivider } from '../lists/dividers';
import { MemberRow } from '../members/MemberRow';
import { SearchableList } from '../members/SearchableList';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { MentionType } from './Mention';

type Props = {
  isVisible: boolean;
  /**
   * Compared with member and team ids alike, to mark the selected row.
   */
  mentionUserId: string;
  onSelect: (id: string, type: MentionType) => void;
  onDonePress: () => void;
  onClose: () => void;
};

const useStyles = makeStyles(({ colors }) => ({
  heading: { marginBottom: 4, color: colors.texts.labelGray },
}));

/** The sheet of members and teams that can be mentioned in the open record. */
export function MembersTeamsModal({ isVisible, onClose, ...props }: Props) {
  // The content is mounted only while the sheet is visible, so the search text starts empty at
  // each opening and nothing is computed for a closed sheet.
  return (
    <FormSheetModal testID="mention-list-modal" isVisible={isVisible} onClose={onClose}>
      {isVisible ? <MembersAndTeams {...props} onClose={onClose} /> : null}
    </FormSheetModal>
  );
}

const MembersAndTeams = observer(function MembersAndTeams(props: Omit<Props, 'isVisible'>) {
  const { mentionUserId, onSelect, onDonePress, onClose } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentSolution, currentApplication, currentRecord } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [search, setSearch] = useState('');

  // Both lists are read during render so that the observer notices when they are replaced; they
  // then serve as dependencies of the memo below.
  const { activeAndInvitedMembers, teams: allTeams } = useStores().memberStore;
  const { permissions } = currentSolution;
  const permitted = useMemo(
    () =>
      getMentionMembers({
        currentRecord: currentRecord as RecordModel | undefined,
        currentApplication,
        solutionPermissions: permissions,
      }),
    // oxlint-disable-next-line react/exhaustive-deps -- it takes members and teams from their store
    [currentRecord, currentApplication, permissions, activeAndInvitedMembers, allTeams],
  );
  // The search is applied outside the memo, so typing does not work out the permissions again.
  // Teams take the search text as an argument instead.
  const members = search ? filterMembersByName(permitted, search) : permitted;
  const teams = filterSolutionTeams({ solutionId: currentSolution.id, currentApplication, search });
  // Empty sections are removed before any index is used. If only teams match, the team section has
  // index 0, and `renderPerson` finds the right type because it looks in this same filtered array.
  // Teams carry their name as `first_name`, so that `MemberRow` can show them like members.
  const sections = [
    { type: MentionType.member, title: t('kavro-doc.mention.member'), people: members },
    {
      type: MentionType.team,
      title: t('kavro-doc.mention.team'),
      people: teams.map(({ id, name }) => ({ id, fullName: { first_name: name } })),
    },
  ].filter(({ people }) => people.length > 0);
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
      <SearchableList
        search={search}
        onSearch={setSearch}
        sections={sections.map(({ title, people }) => ({
          heading: (
            <SmallFont accessibilityRole="header" style={styles.heading}>
              {title}
            </SmallFont>
          ),
          people,
        }))}
        renderPerson={(person, section) => (
          <MemberRow
            member={person}
            isSelected={person.id === mentionUserId}
            color={adaptiveSolutionColor}
            onPress={() => onSelect(person.id, sections[section]!.type)}
          />
        )}
      />
    </>
  );
});
