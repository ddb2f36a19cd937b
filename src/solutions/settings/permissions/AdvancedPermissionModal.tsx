/*
 * Shows the editor's entries as two lists, teams and members, and is the parent of the sheets for
 * adding and for editing an entry. The entries hold just ids and access levels, so `EntityList`
 * joins them with the people from `memberStore` to get names and pictures. A press on a row opens
 * the preview through `editor.openEntity`, and the footer opens the picker. Done confirms the
 * entries, while back and closing discard them.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { PermissionEntryModel } from '@/model/solutions/PermissionsModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowRight } from '@/ui/icons/ArrowRight';
import { ThinDivider } from '@/ui/lists/dividers';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { AddEntitiesModal } from './AddEntitiesModal';
import { EntityItem } from './EntityItem';
import { EntityPreviewModal } from './EntityPreviewModal';
import { ListHeading } from './ListHeading';
import { usePermissionEditor } from './PermissionEditorContext';
import { type Person, teamAsPerson } from './Person';

const useStyles = makeStyles(() => ({
  list: { flex: 1 },
  content: { padding: 16, gap: 24 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, gap: 12 },
}));

/** The teams and members with access, each with its own access level. */
export const AdvancedPermissionModal = observer(function AdvancedPermissionModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { memberStore } = useStores();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const editor = usePermissionEditor();
  // The two kinds are kept apart, and each list passes its own kind to `openEntity`. The kind has
  // to be right, because the preview searches either the teams or the members for the id.
  const { teams, members } = editor.entries;
  // Back and `onClose` share `discardEntries`, so both ways out have the same effect. `hasChanges`
  // tells the sheet that there are entries not yet confirmed. The two nested sheets are rendered
  // here at all times and decide for themselves whether to show.
  return (
    <FormSheetModal
      testID="advanced-permissions"
      isVisible={editor.isOpen('advanced')}
      closeOnSwipe={false}
      onClose={editor.discardEntries}
      hasChanges={editor.hasUnconfirmed}
    >
      <ModalHeader
        title={t('solution-edit.permissions.advanced-permissions')}
        leftComponent="back"
        rightComponent="done"
        onCancel={editor.discardEntries}
        rightComponentAction={() => editor.confirmEntries('advanced')}
      />
      <ThinDivider />
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <EntityList
          heading={t('solution-edit.permissions.teams-title')}
          people={memberStore.teams.map(teamAsPerson)}
          entries={teams}
          onPress={(entry) => editor.openEntity('team', entry)}
        />
        <EntityList
          heading={t('solution-edit.permissions.member')}
          people={memberStore.activeAndInvitedMembers}
          entries={members}
          onPress={(entry) => editor.openEntity('member', entry)}
        />
      </ScrollView>
      <AddItemFooter
        title={t('solution-edit.permissions.add-teams-or-members')}
        color={adaptiveSolutionColor}
        onPress={() => editor.openPicker('addEntities')}
      />
      <AddEntitiesModal />
      <EntityPreviewModal />
    </FormSheetModal>
  );
});

/**
 * `people` provides what is displayed and `entries` the access levels; a pair belongs together
 * when `person.id` equals `entry.entity`.
 */
interface ListProps {
  heading: string;
  people: readonly Person[];
  entries: readonly PermissionEntryModel[];
  onPress: (entry: PermissionEntryModel) => void;
}

/** The people who have an entry. */
function EntityList({ heading, people, entries, onPress }: ListProps) {
  const styles = useStyles();
  // Indexed by id so that each person needs one lookup rather than a search through the entries.
  // If an id occurred twice, the later entry would win.
  const entriesById = new Map(entries.map((entry) => [entry.entity, entry]));
  // Walks the people, not the entries, so rows keep the order of `people`. A person without an
  // entry gives an empty array and disappears, and so does an entry whose person is unknown. With
  // people A, B, C and entries for C, A, X, the rows are A and C.
  const listed = people.flatMap((person) => {
    const entry = entriesById.get(person.id);
    return entry ? [{ person, entry }] : [];
  });
  // The heading counts the joined rows instead of `entries`, so the number agrees with what is
  // listed: 2 in the example above, not 3.
  return (
    <View>
      <ListHeading title={heading} count={listed.length} />
      <GrowingRows>
        {listed.map(({ person, entry }) => (
          <Touchable key={person.id} testID={person.id} onPress={() => onPress(entry)} style={styles.row}>
            <EntityItem person={person} permissionLevel={entry.access} />
            <ArrowRight />
          </Touchable>
        ))}
      </GrowingRows>
    </View>
  );
}
