/*
 * Shows the one team or member that the editor has open, with its access level, a link to the
 * profile and a button that removes the access. `EntityPreviewModal` finds the person by the
 * editor's kind and id, and `Entity` draws the content. A press on the level opens the
 * `accessOfEntity` sheet, whose done button calls `chooseEntityAccess`; the header's done button
 * then calls `confirmEntity`. Back closes the sheet without calling it.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getShownName, hasName } from '@/model/people/getShownName';
import { permissionRoles } from '@/model/solutions/permissionRoles';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useUnsavedSelection } from '@/ui/hooks/useUnsaved';
import { RemoveIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { ImageArrowCell } from '@/ui/lists/ImageArrowCell';
import { AvatarSize } from '@/ui/members/AvatarSize';
import { useOpenProfile } from '@/ui/members/useOpenProfile';
import { UserAvatar } from '@/ui/members/UserAvatar';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { LargeFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getProfileImageURL } from '@/utils/fileAddresses';
import { getInitials } from '@/utils/text';
import { ProfileIcon } from '../settingsIcons';
import { LevelButton } from './LevelButton';
import { usePermissionEditor } from './PermissionEditorContext';
import { type Person, teamAsPerson } from './Person';
import { SelectPermissionModal } from './SelectPermissionModal';

const useStyles = makeStyles(({ colors }) => ({
  content: { padding: 16, gap: 20 },
  avatar: { alignItems: 'center' },
  name: { textAlign: 'center', color: colors.texts.inputText },
}));

/** One team or member, whose access can be changed or removed. */
export const EntityPreviewModal = observer(function EntityPreviewModal() {
  const { t } = useTranslation();
  const { memberStore } = useStores();
  const editor = usePermissionEditor();
  // Decides which list is searched, which title is shown and whether a profile can be offered. Any
  // kind other than `team` is treated as a member.
  const isTeam = editor.entityKind === 'team';
  const people: readonly Person[] = isTeam
    ? memberStore.teams.map(teamAsPerson)
    : memberStore.activeAndInvitedMembers;
  // Undefined when the id isn't in the chosen list, for instance while no entity is open. The
  // sheet then renders its header without content.
  const person = people.find(({ id }) => id === editor.entityId);
  // Closes just this sheet, so the list of entries beneath it stays open.
  const close = () => editor.close('entity');
  return (
    <FormSheetModal
      testID="entity-preview"
      isVisible={editor.isOpen('entity')}
      closeOnSwipe={false}
      onClose={close}
    >
      <ModalHeader
        title={t(`solution-edit.permissions.${isTeam ? 'team' : 'member'}-title`)}
        leftComponent="back"
        rightComponent="done"
        onCancel={close}
        rightComponentAction={editor.confirmEntity}
      />
      <ThinDivider />
      {person ? <Entity person={person} hasProfile={!isTeam && hasName(person)} /> : null}
      <SelectPermissionModal sheet="accessOfEntity" onDone={editor.chooseEntityAccess} />
    </FormSheetModal>
  );
});

/**
 * Mounted only once a person has been found, so its hooks can rely on having one. `hasProfile` is
 * false for teams and for members without a name, and the profile cell is then missing.
 */
const Entity = observer(function Entity({ person, hasProfile }: { person: Person; hasProfile: boolean }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { adaptiveSolutionColor } = useCurrentSolution();
  const editor = usePermissionEditor();
  // Called here, below `FormSheetModal` in the tree, and not in the parent, which renders the
  // sheet itself. It follows the access level being edited; unlike the list of entries, this sheet
  // gets no `hasChanges`.
  useUnsavedSelection(editor.entityAccess);
  const openProfile = useOpenProfile();
  const { first_name: firstName = '', last_name: lastName = '' } = person.fullName ?? {};
  // An access level missing from `permissionRoles` has no title. The button then shows an empty
  // text but can still be pressed to choose another level.
  const accessTitle = permissionRoles[editor.entityAccess]?.title;
  // Removing access goes straight to the editor, without a question here. The cell has no arrow
  // because it doesn't open anything.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.avatar}>
        <UserAvatar
          hasBorder
          size={AvatarSize.xxl}
          src={getProfileImageURL(person.profileImage?.[0], 300, 300, true)}
          userName={getInitials(firstName, lastName)}
        />
      </View>
      <LargeFont numberOfLines={2} style={styles.name}>
        {getShownName(person)}
      </LargeFont>
      <ThinDivider />
      <LevelButton title={accessTitle ? t(accessTitle) : ''} onPress={editor.openEntityAccess} />
      {hasProfile ? (
        <ImageArrowCell
          name={t('solution-edit.permissions.view-profile')}
          hasPaddingBottom={false}
          onPress={() => openProfile(person.id)}
        >
          <ProfileIcon fill={adaptiveSolutionColor} />
        </ImageArrowCell>
      ) : null}
      <ImageArrowCell
        name={t('solution-edit.permissions.delete-access')}
        isDanger
        withArrow={false}
        hasPaddingBottom={false}
        onPress={editor.removeEntity}
      >
        <RemoveIcon fill={colors.main.error} />
      </ImageArrowCell>
    </ScrollView>
  );
});
