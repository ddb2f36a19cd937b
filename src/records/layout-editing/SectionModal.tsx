/*
 * Shows a sheet in which a member renames a section of a record form, sets its collapsed state,
 * moves it past a neighbour or deletes it. Typed input stays in a draft until an action runs. Each
 * action is a function from layout to layout that changeStored calls with an application, so the
 * edit builds on that layout and not on the one drawn when the sheet opened. Done and the moves
 * first check that the section still exists, while deletion skips this check. A move also takes
 * the draft along, so one save covers both.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { LayoutSection, StructureLayout } from '@/model/solutions/StructureLayout';
import { hasWorkInSheets } from '@/navigation/unsavedWork';
import { useActionSheet } from '@/platform/useActionSheet';
import { changeStored, DeletedError, isUncertain } from '@/stores/changeStored';
import { sharedApplication } from '@/stores/sharedApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useDraft } from '@/ui/hooks/useDraft';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { ArrowDownIcon, ArrowUpIcon, RemoveIcon } from '@/ui/icons/icons';
import { EditNameTextInput } from '@/ui/inputs/EditNameTextInput';
import { Switch } from '@/ui/inputs/Switch';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { HeaderDivider, ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEmpty } from '@/utils/isEmpty';
import { trimTyped } from '@/utils/typedTexts';
import { normalizeSections } from '../layout/normalizeStructureLayout';
import { deleteSection, getSectionNeighbours, moveSection, updateSection } from '../layout/sectionEditing';

type Props = { section: LayoutSection; isVisible: boolean; onClose: () => void };

const LONGEST_TITLE = 100;

const useStyles = makeStyles(() => ({
  body: { padding: 16, paddingBottom: 24 },
  divider: { marginVertical: 12 },
}));

/** The menu of a section, which changes the form for all members. */
export function SectionModal({ section, isVisible, onClose }: Props) {
  return (
    <ModalWrapper testId="section-modal" isVisible={isVisible} onClose={onClose} isDefaultPaddings={false}>
      <SectionEditor section={section} onClose={onClose} />
    </ModalWrapper>
  );
}

const SectionEditor = observer(function SectionEditor({ section, onClose }: Omit<Props, 'isVisible'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { slug } = section;
  const { currentApplication } = useRecordModalData();
  const { adaptiveSolutionColor: color, theme } = useAdaptiveSolutionColor();
  const { showActionSheetWithOptions } = useActionSheet();
  // Boolean() turns a missing flag into false, so a switch that is turned on and off again equals
  // its first value and does not count as a change.
  const [{ title, collapsed }, setDraft, first] = useDraft('section', () => ({
    title: section.title,
    collapsed: Boolean(section.collapsed),
  }));
  // Kept from the opening of the sheet: a repeated save would otherwise move the section once more.
  const [neighbours] = useState(() => getSectionNeighbours(slug, currentApplication.structure_layout));
  // After a lost answer, the platform may hold what is set back now.
  const isSent = isUncertain(sharedApplication(currentApplication));
  // Holds just the properties that were touched, so that saving a new title does not overwrite a
  // collapsed state that someone else has set meanwhile. Renaming "Notes" to "Tasks" gives {
  // title: 'Tasks' }. When isSent is true, both properties are included even if they equal the
  // first values, because setting one back must overwrite what may have been stored.
  const changes = {
    ...((isSent || title !== first.title) && { title: trimTyped(title) }),
    ...((isSent || collapsed !== first.collapsed) && { collapsed }),
  };

  // A title that trims to nothing blocks saving altogether, even if the switch was changed too.
  const canSave = !isEmpty(changes) && trimTyped(title) !== '';
  // Returns the layout as it is when there is nothing valid to save. A move therefore still works
  // while the title is blank, and the stored title is kept.
  const withChanges = (layout: StructureLayout) => (canSave ? updateSection(slug, changes, layout) : layout);

  const { isSaving, saveAndClose } = useSaveAndClose(onClose);

  // Looks in the section list of the layout's mode and not in the rows or columns, so a section
  // whose slug is left only there counts as deleted.
  const hasSection = (layout: StructureLayout) =>
    normalizeSections(layout).some((stored) => stored.slug === slug);
  // No notice while this member is deleting it.
  useDeletedNotice(isSaving || hasSection(currentApplication.structure_layout), section.title, () => {
    // What was typed stays readable.
    if (!hasWorkInSheets()) onClose();
  });

  // The edit runs inside the callback, on the layout that is passed in at that time. It must leave
  // a layout that already contains its result unchanged in content, because a save can be
  // repeated.
  const changeLayout = (edit: (layout: StructureLayout) => StructureLayout) => {
    const save = () =>
      changeStored(sharedApplication(currentApplication), (application) => ({
        ...application,
        structure_layout: edit(application.structure_layout),
      }));
    void saveAndClose(save, { applicationId: currentApplication.id });
  };
  // For edits that need the section to exist. The check belongs inside the edit, since the section
  // can disappear between drawing and saving. Without it, updateSection would match nothing and
  // return an equal layout, and the save would seem to succeed although the input was lost.
  const change = (edit: (layout: StructureLayout) => StructureLayout) =>
    changeLayout((layout) => {
      if (!hasSection(layout)) throw new DeletedError({ key: slug, name: section.title });
      return edit(layout);
    });
  // The button indices and the test of the choice refer to the order of the options: 0 confirms
  // and 1 cancels. They have to change together with that order.
  const askToDelete = () =>
    showActionSheetWithOptions(
      {
        title: t('alert.delete-section.title'),
        message: t('alert.delete-section.description', { sectionName: section.title }),
        options: [t('alert.delete-section.confirm-button'), t('alert.delete-section.cancel-button')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (choice) => {
        // It may be gone already: the live update of the deletion can arrive before the answer.
        if (choice === 0) changeLayout((layout) => deleteSection(slug, layout));
      },
    );

  // At the end of the list there is no neighbour, so the item is disabled and its handler does
  // nothing. For the second of two sections, moving up passes the first one's slug with isDown
  // false. The draft is applied before the move, but both orders give the same layout, because one
  // changes the section list and the other the rows or columns.
  const renderMove = (
    name: string,
    Icon: typeof ArrowUpIcon,
    neighbour: string | undefined,
    isDown: boolean,
  ) => (
    <ActionListItem
      isDisabled={!neighbour}
      item={{
        title: name,
        icon: <Icon fill={color} />,
        // What was entered before is kept with the move.
        onPress: () =>
          neighbour && change((layout) => moveSection(slug, neighbour, isDown, withChanges(layout))),
      }}
    />
  );

  const { error } = theme.colors.main;
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('record.section-modal-title')}
        onCancel={onClose}
        rightComponent={canSave ? 'done' : 'none'}
        rightComponentAction={() => change(withChanges)}
      />
      <HeaderDivider />
      <View style={styles.body}>
        <EditNameTextInput
          value={title}
          onChangeText={(text) => setDraft({ title: text, collapsed })}
          maxLength={LONGEST_TITLE}
        />
        <ThinDivider style={styles.divider} />
        <Switch
          label={t('record.section-modal-collapsed-switch')}
          value={collapsed}
          onChange={(isOn) => setDraft({ title, collapsed: isOn })}
        />
        {renderMove(t('record.section-modal-move-up'), ArrowUpIcon, neighbours.above, false)}
        {renderMove(t('record.section-modal-move-down'), ArrowDownIcon, neighbours.below, true)}
        <ThinDivider style={styles.divider} />
        <ActionListItem
          item={{
            title: t('record.section-modal-delete-section'),
            icon: <RemoveIcon fill={error} />,
            activeColor: error,
            onPress: askToDelete,
          }}
        />
      </View>
    </>
  );
});
