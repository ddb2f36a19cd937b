/*
 * Shows the records linked to this one, as pills or as cards, and lets the member open, unlink or
 * add them. The form's value holds the links; a hook turns it into records to render. Adding
 * happens on a separate screen that receives this form, while unlinking writes a shorter list
 * directly. The display format decides both the look and which parts react to a press.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { asList, plainText } from '@/fields/readValue';
import { LinkedRecordDisplayFormat } from '@/model/fields/LinkedRecordDisplayFormat';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import type { RecordModel } from '@/model/records/RecordModel';
import { push } from '@/navigation/navigationRef';
import { RecordScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { GrowingList } from '@/ui/lists/GrowingList';
import { openRecordOf } from '@/ui/navigation/openRecordOf';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useRecordForm } from '../form/RecordFormContext';
import { FollowRecords } from '../linked-records/FollowRecords';
import { getCardFields } from '../linked-records/getCardFields';
import { LinkedRecordPill } from '../linked-records/LinkedRecordPill';
import { SwipeableLinkedRecordCard } from '../linked-records/SwipeableLinkedRecordCard';
import { useLinkedRecords } from '../linked-records/useLinkedRecords';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';
import { RecordModalAddPlusButton } from './parts/RecordModalAddPlusButton';

const useStyles = makeStyles(() => ({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  cards: { gap: 8, marginTop: 6 },
}));

export const LinkedRecordFieldControl = observer(function LinkedRecordFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const styles = useStyles();
  const form = useRecordForm();
  const { applicationListStore, recordStore } = useStores();
  const screen = useRecordModalData();
  const { applicationId, modalKey } = screen;
  const { plenxContext } = useCurrentSolution();
  const isViewOnly = useIsViewOnly();
  const { linked_application: linkedApplicationId = '' } = field.params;
  const format = field.params.display_format as LinkedRecordDisplayFormat | undefined;
  // Every other format, including a missing one, is rendered as cards.
  const hasPills = format === LinkedRecordDisplayFormat.standard;

  const value = form.getValue(field.slug);
  // Pills show no fields, so none are collected. For cards the choice depends on the linked
  // application's structure, which is undefined while that application is not found.
  const cardFields = hasPills
    ? []
    : getCardFields(
        field.params.visible_fields,
        applicationListStore.findApplication(linkedApplicationId)?.structure,
      );
  // The card fields go in too, so they have to be worked out before this call.
  const records = useLinkedRecords(field, value, cardFields);
  // Counts the records the hook returned, not the links in the value.
  const hasRecords = records.length > 0;
  // A field for one record can take another only after the present one is unlinked: with one
  // record, the plus button is gone and the field cannot be pressed.
  const canAdd = editable && (allowsSeveral(field) || !hasRecords);

  // The form itself is passed along, so the picker works on the values being edited here and not
  // on a stored copy of the record.
  const openPicker = () =>
    push(RecordScreens.linkRecordEditor, {
      // The field's filter may refer to the record being edited, so pass that record's application wherever
      // the form was opened.
      plenxContext: { ...plenxContext, applicationId },
      formMethods: form,
      applicationId,
      recordId,
      modalKey,
      solution: screen.currentSolution,
      field,
    });

  const openRecord = (record: RecordModel) => {
    // Depends on the workspace permission, not on editable: in a field that cannot be edited,
    // others can still open the linked records.
    if (isViewOnly) return;
    // The record's own application comes first; the field's linked application is passed
    // separately.
    void openRecordOf(record.application_id, record, { method: 'push', plenxContext, linkedApplicationId });
  };

  // Unlinking b from [a, b, c] writes [a, c]. The links are compared as text with the record's id,
  // and a link that occurs twice is removed in both places. The linked record itself is not
  // touched.
  const unlink = ({ id }: RecordModel) =>
    form.setValue(
      field.slug,
      asList(value).filter((linked) => plainText(linked) !== id),
    );

  // Pressing the field opens the picker when it is empty or shows pills. With cards only the plus
  // button does, since the cards take up the field and react to presses and swipes themselves.
  // Without the right to edit, pills get no remove handler and cards cannot be unlinked. The
  // card's further actions open in a modal, which the record store is told about with this form's
  // modal key, the field and the record's id.
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      hasButtons
      testID="linked-record-field"
      disabled={!canAdd || (hasRecords && !hasPills)}
      onPress={openPicker}
    >
      {canAdd ? (
        <RecordModalAddPlusButton
          testID="add-new-linked-record-icon"
          label={field.label}
          onPress={openPicker}
        />
      ) : null}
      {hasRecords && field.params.linked_application ? (
        <FollowRecords applicationId={field.params.linked_application} hasCards={!hasPills} />
      ) : null}
      {hasRecords ? null : <RecordPlaceholder />}
      {hasRecords && hasPills ? (
        <View style={styles.pills}>
          <GrowingList>
            {records.map((record) => (
              <LinkedRecordPill
                key={record.id}
                record={record}
                onPress={() => openRecord(record)}
                onRemove={editable ? () => unlink(record) : undefined}
              />
            ))}
          </GrowingList>
        </View>
      ) : null}
      {hasRecords && !hasPills ? (
        <View style={styles.cards}>
          <GrowingList>
            {records.map((record) => (
              <SwipeableLinkedRecordCard
                key={record.id}
                record={record}
                variant={format}
                visibleFields={cardFields}
                canUnlink={editable}
                onPress={() => openRecord(record)}
                onUnlink={() => unlink(record)}
                onMore={() =>
                  recordStore.setRecordEditModalData(modalKey, Modal.recordsToLinkMoreModal, field, record.id)
                }
              />
            ))}
          </GrowingList>
        </View>
      ) : null}
    </FieldWrapper>
  );
});
