/*
 * Shows the scrollable body of a record form: its sections, the status of the last change and the
 * menu of a section. FieldsList gets sections and fields from useRecordStructure, then divides a
 * growing number of fields to draw among the sections from top to bottom. Section decides from the
 * form's values and errors whether its CollapsibleItem should be open. The menu's state is held by
 * FieldsList rather than by a section, and the whole content is inert while the form is loading.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { textMember } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { LayoutSection } from '@/model/solutions/StructureLayout';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { Inert } from '@/ui/feedback/Inert';
import { useCountGrowingOverTime } from '@/ui/hooks/useCountGrowingOverTime';
import { CreatedUpdatedStatus } from '@/ui/records/CreatedUpdatedStatus';
import { makeStyles } from '@/ui/theme/makeStyles';
import { checkIfValueEmpty } from '../form/checkIfValueEmpty';
import { useRecordForm } from '../form/RecordFormContext';
import { SectionModal } from '../layout-editing/SectionModal';
import { isPseudoSection } from '../layout/normalizeStructureLayout';
import { CollapsibleItem } from './CollapsibleItem';
import { useOpenedRecord } from './useOpenedRecord';
import { useRecordStructure } from './useRecordStructure';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  list: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorBackground,
  },
  content: { padding: 12 },
  sections: { gap: 12 },
}));

/** More than a tall screen shows. */
const FIELDS_IN_SIGHT = 14;

/** How many fields of each section fit into that number. */
function takeFields(fieldCounts: readonly number[], room: number): number[] {
  // The room is used up in order, so later sections can get nothing. With counts 5, 12, 3 and room
  // 14 the result is 5, 9, 0; with room 20 it is 5, 12, 3.
  let left = room;
  return fieldCounts.map((count) => {
    const taken = Math.min(count, left);
    left -= taken;
    return taken;
  });
}

/** All fields of the record, grouped by the sections of the application's layout. */
export const FieldsList = observer(function FieldsList({ isCreateRecord }: { isCreateRecord: boolean }) {
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const { sections, getSectionFields } = useRecordStructure();
  // The id falls back to an empty string while there is no current record, because the sections
  // need a string.
  const recordId = useRecordModalData().currentRecord?.id ?? '';
  const { isLoading } = useRecordForm();
  useOpenedRecord();
  // This array, fieldCounts and drawnCounts all follow the order of sections, and the rendering
  // below reads them by the same index. Filtering or sorting just one of them would give sections
  // the fields of others.
  const fieldsBySection = sections.map(({ slug }) => getSectionFields(slug));
  const fieldCounts = fieldsBySection.map((fields) => fields.length);
  // The total covers all sections, because they share one number of fields to draw; takeFields
  // splits it afterwards.
  const drawnCount = useCountGrowingOverTime(FIELDS_IN_SIGHT, fieldsBySection.flat().length);
  const drawnCounts = takeFields(fieldCounts, drawnCount);
  // Here, because others may hide or delete the section in the meantime.
  const [edited, setEdited] = useState<LayoutSection>();
  // Kept apart from the edited section, so that closing only sets isVisible to false. The modal
  // stays mounted with its section, and opening another section's menu remounts it through the
  // key.
  const [isEditing, setIsEditing] = useState(false);

  return (
    <KeyboardScrollView
      testID="edit-record-modal"
      keyboardShouldPersistTaps="handled"
      bounces={false}
      overScrollMode="never"
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom: 12 + bottom }]}
    >
      <Inert isInert={isLoading} style={styles.sections}>
        {sections.map((section, index) => (
          <Section
            key={section.slug}
            section={section}
            fields={fieldsBySection[index]!}
            drawnCount={drawnCounts[index]!}
            recordId={recordId}
            onMore={() => {
              // Both are set in one press handler, so the modal gets its section and becomes
              // visible together.
              setEdited(section);
              setIsEditing(true);
            }}
          />
        ))}
        {isCreateRecord ? null : <Status />}
      </Inert>
      {edited ? (
        <SectionModal
          key={edited.slug}
          section={edited}
          isVisible={isEditing}
          onClose={() => setIsEditing(false)}
        />
      ) : null}
    </KeyboardScrollView>
  );
});

type SectionProps = {
  section: LayoutSection;
  fields: FieldModel[];
  /**
   * Can be 0 while the number is still growing; the section then shows its header without fields.
   */
  drawnCount: number;
  recordId: string;
  onMore: () => void;
};

/**
 * One section. It expands itself when it has an invalid value or an empty required field, and when a value is changed. Then
 * it stays expanded: while somebody types, the value can be the stored one again for a moment.
 */
const Section = observer(function Section({ section, fields, ...props }: SectionProps) {
  const form = useRecordForm();
  // Pseudo sections hold the fields outside of real sections. They get no header to toggle, so
  // invalid or changed values don't need to open them.
  const isRealSection = !isPseudoSection(section.slug);
  const [wasChanged, setWasChanged] = useState(false);
  // Set during render and only from false to true, so it runs at most once per mounted section.
  // Without the first check, every render with a changed field would set the state again.
  if (!wasChanged && fields.some(({ slug }) => form.isChanged(slug))) setWasChanged(true);
  // A required field counts even before validation has reported an error for it. An empty optional
  // field without an error doesn't open the section.
  const needsAttention = ({ slug, field_type: type, params }: FieldModel) =>
    form.getError(slug) !== undefined || (params.required && checkIfValueEmpty(type, form.getValue(slug)));
  return (
    <CollapsibleItem
      {...props}
      section={section}
      fields={fields}
      collapsable={isRealSection}
      shouldOpenSection={!section.collapsed || (isRealSection && (wasChanged || fields.some(needsAttention)))}
    />
  );
});

/**
 * Tells creation from a later update by comparing the two times: if both have the same "on" value,
 * the record is shown as created, otherwise as updated.
 */
const Status = observer(function Status() {
  const { memberStore } = useStores();
  const { first_created: created, last_updated: updated } = useRecordForm().record;
  const [by, on] = [textMember(updated, 'by'), textMember(updated, 'on')];
  // Without a time of the last update there is nothing to show, for instance when the record has
  // no such value yet.
  if (!on) return null;
  // The author may not be among the loaded members. Both names are then undefined, while the id is
  // still passed on.
  const { fullName } = memberStore.membersById.get(by) ?? {};
  return (
    <View>
      <CreatedUpdatedStatus
        type={textMember(created, 'on') === on ? 'firstCreated' : 'lastUpdated'}
        firstName={fullName?.first_name}
        lastName={fullName?.last_name}
        date={on}
        id={by}
      />
    </View>
  );
});
