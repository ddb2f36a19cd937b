/*
 * Renders the form that creates a task or edits an existing one. It starts from stored values,
 * taken from the record or, when there is none, from a blank task assigned to the current member.
 * `useEntered` takes them and hands back the values to show and the changes to send. Saving goes
 * to the server first and then puts the answer into `myWorkRecordsStore`, so a request that fails
 * adds nothing to the store.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { isDeleted } from '@/api/api';
import { MyWorkService } from '@/api/MyWorkService';
import { useTranslation } from '@/i18n/useTranslation';
import { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { useParams } from '@/navigation/useParams';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { DeletedError } from '@/stores/changeStored';
import { useStores } from '@/stores/useStores';
import { useUserField } from '@/stores/useUserField';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { holdsSent, useCreateOnce } from '@/ui/hooks/useCreateOnce';
import { useEntered } from '@/ui/hooks/useEntered';
import { useLastHeld } from '@/ui/hooks/useLastHeld';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { FieldTitleInput } from '@/ui/inputs/FieldTitleInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { CreatedUpdatedStatus } from '@/ui/records/CreatedUpdatedStatus';
import { FooterControls } from '@/ui/sheets/FooterControls';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { trimTyped } from '@/utils/typedTexts';
import { getTaskFields } from './TaskFields';
import { getNewTask, getTaskValues } from './taskValues';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  list: { flex: 1 },
  content: { padding: 16, paddingBottom: 32 },
  created: { marginTop: 16 },
}));

/** The member's own tasks. The platform does not list tasks of colleagues. */
async function loadOwnTasks(): Promise<MyWorkRecordModel[]> {
  // Both requests run at the same time. If either fails the whole promise rejects, so a caller
  // never mistakes half of the tasks for the full list.
  return (await Promise.all([MyWorkService.getMyWork(), MyWorkService.getClosedAssignments()])).flat();
}

/** The sheet of a new or existing task of the member. */
export const TaskModal = observer(function TaskModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { memberStore, myWorkRecordsStore, myWorkSettingsStore } = useStores();
  const { isCreate, record } = useParams('myWorkTaskModal');

  // The latest version: what others change while the sheet is open is shown, and not overwritten.
  const held = myWorkRecordsStore.myWorkRecords.find(({ id }) => id === record?.id);
  const item = useLastHeld(held, record);
  // Whether there is an `item`, not `isCreate`, decides here and in `save` between an existing
  // task and a new one. `isCreate` steers the labels, the focus and what may be edited or
  // submitted.
  const stored = item ? getTaskValues(item) : getNewTask(memberStore.currentMemberId);
  const { values, changes, enter, noteSent } = useEntered(stored);
  const hasChanges = Object.keys(changes).length > 0;
  // Serves the check for an empty title and the requests; the input goes on showing `values.title`
  // as it was typed.
  const title = trimTyped(values.title);

  // A new task can be edited under any setting, an existing one only under `open`. Otherwise the
  // title input is not editable and the footer with its save button is left out.
  const isEditable = isCreate || myWorkSettingsStore.assignmentSettings.type === MyWorkAssignment.open;
  const leave = useConfirmLeave(hasChanges);
  const { saveAndClose } = useSaveAndClose(leave);

  // Sends only the changed fields, so that a colleague's edit of another field survives. The title
  // is replaced by its trimmed form only if it was changed: when just the status was entered, the
  // request holds `status` and no `title`.
  const update = ({ id, title: name }: MyWorkRecordModel) =>
    MyWorkService.updateTask(id, { ...changes, ...(changes.title && { title }) }).catch((error: unknown) => {
      // Only a deletion is translated, with the task's id and title for whoever reports it; other
      // errors pass through as they are.
      throw isDeleted(error) ? new DeletedError({ key: `task ${id}`, name }) : error;
    });
  const create = useCreateOnce('task', {
    create: MyWorkService.createTask,
    loadCandidates: loadOwnTasks,
    getOrigin: (task) => task.first_created,
    // The loaded record is first brought into the form's own shape. A task stored with
    // `noPriority` thus compares as null, which is what a new task holds.
    isSame: (task, sent) => holdsSent(getTaskValues(task), sent),
    change: (task, changed) => MyWorkService.updateTask(task.id, changed),
  });
  const save = async () => {
    // An existing task without changes needs no request. A new one has no such shortcut and is
    // sent with all its values.
    if (item && !hasChanges) return;
    noteSent();
    const saved = item ? await update(item) : await create({ ...values, title });
    // Reached only when the request has succeeded, since a rejection leaves `save` at the `await`
    // above.
    myWorkRecordsStore.keepTask(saved, memberStore.currentMemberId);
  };

  return (
    <View testID="task-modal" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t(isCreate ? 'my-work.task-modal.create' : 'my-work.task-modal.edit')}
        leftComponent="none"
        rightComponent="none"
      />
      <HeaderDivider />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <FieldTitleInput
          value={values.title}
          onChangeText={(title) => enter({ title })}
          placeholder={t('my-work.task-modal.task-name-placeholder')}
          editable={isEditable}
          autoFocus={isCreate}
        />
        {getTaskFields(isEditable).map((Field, index) => (
          <Field key={index} values={values} item={item} isEditable={isEditable} onChange={enter} />
        ))}
        {item ? <CreatedFooter item={item} /> : null}
      </KeyboardScrollView>
      {isEditable ? (
        <FooterControls
          primaryColor={colors.main.primary}
          leftButton={{ label: t('common.cancel'), onPress: leave }}
          rightButton={{
            label: t(isCreate ? 'my-work.task-modal.add-task' : 'common.save'),
            // While the members are loading, nobody knows whose task it would be.
            isDisabled: !title || (isCreate && !values.assigned_to),
            onPress: () => void saveAndClose(save, { taskId: item?.id }),
          }}
        />
      ) : null}
    </View>
  );
});

/** Who last changed the task or, if nobody has, who created it. */
const CreatedFooter = observer(function CreatedFooter({ item }: { item: MyWorkRecordModel }) {
  const styles = useStyles();
  const { getMemberData } = useUserField();
  const { first_created: created, last_updated: updated } = item;
  if (!created || !updated) return null;
  // Compares moments, not texts: `2027-01-05T00:00:00Z` and `2027-01-05T00:00:00.000Z` are the
  // same time and count as unchanged. If a time is missing or cannot be parsed, the task counts as
  // updated.
  const isUnchanged = created.on && updated.on && Date.parse(created.on) === Date.parse(updated.on);
  const { by = '', on = '' } = isUnchanged ? created : updated;
  const { first_name, last_name } = getMemberData(by);
  return (
    <View style={styles.created}>
      <CreatedUpdatedStatus
        type={isUnchanged ? 'firstCreated' : 'lastUpdated'}
        firstName={first_name}
        lastName={last_name}
        date={on}
        id={by}
      />
    </View>
  );
});
