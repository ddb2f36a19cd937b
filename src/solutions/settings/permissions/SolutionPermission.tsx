/*
 * Shows a solution's permissions and hosts the sheets in which they are changed. Opening the sheet
 * creates one editor, which a context shares with all sheets above it. Those confirm their changes
 * into the editor, this sheet displays the result, and "Done" merges it into what the platform
 * holds. Leaving ends the editor, and with it the chosen level and managers.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { linkingType } from '@/api/redirectTo';
import { useTranslation } from '@/i18n/useTranslation';
import { asLabel } from '@/i18n/writing';
import { Modal } from '@/model/records/Modal';
import { OnboardingModalTypes } from '@/model/solutions/OnboardingModalTypes';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { TintedBadge } from '@/ui/feedback/TintedBadge';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { useUnsaved } from '@/ui/hooks/useUnsaved';
import { ThinDivider } from '@/ui/lists/dividers';
import { ImageArrowCell } from '@/ui/lists/ImageArrowCell';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { OnboardingModal } from '@/ui/sheets/OnboardingModal';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { ManagersIcon } from '../settingsIcons';
import { AdvancedPermissionModal } from './AdvancedPermissionModal';
import { CounterButton } from './CounterButton';
import { LevelButton } from './LevelButton';
import { PermissionEditor } from './PermissionEditor';
import { PermissionEditorContext, usePermissionEditor } from './PermissionEditorContext';
import { PERMISSIONS_ITEMS } from './permissionItems';
import { PermissionModal } from './PermissionModal';
import { SolutionManagerModal } from './SolutionManagerModal';
import { TeamsModal } from './TeamsModal';

const useStyles = makeStyles(({ colors }) => ({
  content: { padding: 16, gap: 20 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  countText: { flexShrink: 1, color: colors.texts.inputText },
}));

/** The permissions of the solution. */
export const SolutionPermission = observer(function SolutionPermission() {
  const { solutionCurrentModalStore } = useStores();
  // Without a solution there is no editor, and the sheet stays hidden even if it is the current
  // modal.
  const { solutionId } = useCurrentSolution();
  const isOpen = solutionCurrentModalStore.currentModal === Modal.solutionPermission;
  // One editor has to last while the sheet is open, or each render would lose the open sheets and
  // unsaved choices. Closing yields null, so opening again starts with a fresh one; another
  // solution gets its own too.
  const editor = useMemo(
    () => (isOpen && solutionId ? new PermissionEditor(solutionId) : null),
    [isOpen, solutionId],
  );
  // Leads back to the sheet for editing the solution. The change of modal also makes the editor
  // null.
  const close = () => solutionCurrentModalStore.setCurrentModal(Modal.editSolution);

  // The content is mounted only along with an editor, because usePermissionEditor throws when the
  // context has none.
  return (
    <FormSheetModal
      testID="solution-permission-modal"
      isVisible={editor !== null}
      closeOnSwipe={false}
      onClose={() => {
        // Whoever is asked has agreed to exit without saving: the next "Done" must not give that access after all.
        editor?.forgetEntries();
        // Comes after the editor has dropped the confirmed teams and members. They lie in a store
        // that outlives this sheet, so closing alone would keep them for the next editor.
        close();
      }}
    >
      {editor ? (
        <PermissionEditorContext value={editor}>
          <Content onClose={close} />
        </PermissionEditorContext>
      ) : null}
    </FormSheetModal>
  );
});

/**
 * Separate from the sheet because it reads the editor from the context that the sheet provides,
 * which a component cannot do for a provider it renders itself.
 */
const Content = observer(function Content({ onClose }: { onClose: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Read again when the save has ended: the store tells which modal is current then, not at the
  // time of rendering.
  const { solutionCurrentModalStore } = useStores();
  const { currentSolution, solutionId, adaptiveSolutionColor: color } = useCurrentSolution();
  const editor = usePermissionEditor();
  // Includes confirmed changes that are not saved. Teams and members are kept whatever the level
  // is, so switching from "advanced" to "teams" and back loses none; the level only decides which
  // counter is shown. With two teams and three members, "teams" shows 2 and "advanced" shows 5.
  const { level, teams, members } = editor.permissions;
  // Counts confirmed changes only. The sheet with the managers reports its unconfirmed ones
  // itself.
  useUnsaved(editor.hasChanges);
  // Undefined for a level that has no item in the list; the button then gets an empty title.
  const levelTitle = PERMISSIONS_ITEMS.find(({ type }) => type === level)?.title;

  const { saveAndClose } = useSaveAndClose(() => {
    // The member may have left the sheet in the meantime.
    if (solutionCurrentModalStore.currentModal === Modal.solutionPermission) onClose();
  });

  // The editor binds its methods, so save and openManagers can be passed on without a wrapper. The
  // managers and entries are opened through their own methods, which first copy the current lists
  // for editing and note the state to merge from; the levels need no such preparation, so a plain
  // open is enough.
  return (
    <>
      <ModalHeader
        title={t('solution-edit.permissions.title')}
        leftComponent="back"
        rightComponent="done"
        onCancel={onClose}
        rightComponentAction={() => void saveAndClose(editor.save, { solutionId })}
      />
      <ThinDivider />
      <ScrollView contentContainerStyle={styles.content}>
        <ImageArrowCell
          testId="chose-permission-modal"
          name={t('solution-edit.permissions.solution-managers')}
          badgeValue={editor.managers.length}
          logoColor={color}
          hasPaddingBottom={false}
          onPress={editor.openManagers}
        >
          <ManagersIcon fill={color} />
        </ImageArrowCell>
        <ThinDivider />
        <LevelButton
          title={levelTitle ? t(levelTitle) : ''}
          isPrivate={level === PermissionsLevel.PrivateToMe}
          onPress={() => editor.open('levels')}
        />
        {/* The platform counts them, so what is being changed has no number yet. */}
        {editor.hasChanges ? null : (
          <View style={styles.count}>
            <MediumFont style={styles.countText}>
              {asLabel(t('solution-edit.permissions.member-have-access'))}
            </MediumFont>
            <TintedBadge value={currentSolution.members_count ?? 0} color={color} />
          </View>
        )}
        {level === PermissionsLevel.Teams ? (
          <CounterButton
            name={t('solution-edit.permissions.teams-with-access')}
            counterValue={teams.length}
            onPress={() => editor.openEntries('teams')}
          />
        ) : null}
        {level === PermissionsLevel.Advanced ? (
          <CounterButton
            name={t('solution-edit.permissions.teams-and-members-with-access')}
            counterValue={teams.length + members.length}
            onPress={() => editor.openEntries('advanced')}
          />
        ) : null}
      </ScrollView>
      <PermissionModal />
      <SolutionManagerModal />
      <TeamsModal />
      <AdvancedPermissionModal />
      <OnboardingModal
        modalType={OnboardingModalTypes.Permissions}
        title={t('solution-edit.permissions.modal-title')}
        subtitle={t('solution-edit.permissions.modal-description')}
        learnMoreLink={linkingType.permission}
      />
    </>
  );
});
