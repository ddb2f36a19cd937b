import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { Modal } from '@/model/records/Modal';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { changeStored } from '@/stores/changeStored';
import { sharedApplication } from '@/stores/sharedApplication';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider, IndentedDivider } from '@/ui/lists/dividers';
import { SortableRows } from '@/ui/lists/SortableRows';
import { useModifyField } from '@/ui/navigation/useModifyField';
import { FieldTypeModal } from '@/ui/registers/fieldParts';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { createMatcher } from '@/utils/search';
import { FieldDraggableItem } from './FieldDraggableItem';
import {
  generateReportVisibleFields,
  getUpdatedStructureLayout,
  moveEntry,
  type Place,
  placeEntries,
  VIEW_DIVIDER_SLUG,
} from './layoutEntries';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  search: { paddingHorizontal: 16, paddingVertical: 12 },
  list: { flex: 1 },
  content: { paddingBottom: 24 },
  section: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  divider: { marginBottom: 8 },
}));

const getSlug = ({ slug }: FieldModel) => slug;
const isDivider = ({ slug }: FieldModel) => slug === VIEW_DIVIDER_SLUG;
const isShown = (entry: FieldModel) => isDivider(entry) || (!entry.params.hidden && entry.label !== '');

/** Reorders the fields in the forms of a table. */
export const ModifyFields = observer(function ModifyFields() {
  const styles = useStyles();
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  const { fieldStore } = useStores();
  const { currentApplication: application } = useRecordModalData();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const modifyField = useModifyField();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [search, setSearch] = useState('');
  const [places, setPlaces] = useState<readonly Place[]>([]);
  const [rejectedMoves, setRejectedMoves] = useState(0);
  const leave = useConfirmLeave(places.length > 0);
  const { saveAndClose } = useSaveAndClose(leave);
  const stored = generateReportVisibleFields(application);

  const matches = createMatcher(search, 'startsWith');
  const shown = placeEntries(stored, places).filter(
    (entry) => isShown(entry) && (isDivider(entry) || matches(entry.label)),
  );

  const move = (from: number, to: number) => {
    const [entry, past] = [shown[from], shown[to]];
    if (!entry || !past || entry === past) return;
    // Fields cannot be moved to the other column.
    if (shown.slice(Math.min(from, to), Math.max(from, to) + 1).some(isDivider)) {
      setRejectedMoves(rejectedMoves + 1);
    } else {
      setPlaces(moveEntry(stored, places, { slug: entry.slug, pastSlug: past.slug, isDown: to > from }));
    }
  };
  const reorder = (current: ApplicationModel): ApplicationModel => ({
    ...current,
    structure_layout: getUpdatedStructureLayout(
      placeEntries(generateReportVisibleFields(current), places),
      current,
    ),
  });
  const save = () =>
    saveAndClose(
      async () => {
        if (places.length > 0) await changeStored(sharedApplication(application), reorder);
      },
      { applicationId: application.id },
    );
  const addField = () => {
    fieldStore.setCurrentFieldAction(FieldActions.addNewField);
    fieldStore.handleModal(Modal.fieldTypes);
  };

  const renderItem = (item: FieldModel) => {
    if (isDivider(item) || item.field_type === FieldType.sectiondivider) {
      return (
        <Sortable.Handle mode="non-draggable">
          {isDivider(item) ? (
            <IndentedDivider style={styles.divider} />
          ) : (
            <MediumBoldFont numberOfLines={1} style={styles.section}>
              {item.label}
            </MediumBoldFont>
          )}
        </Sortable.Handle>
      );
    }
    const canModify = Boolean(traitsOf(item.field_type).isModifiable);
    return (
      <FieldDraggableItem
        field={item}
        color={color}
        onPress={canModify ? () => modifyField(item) : undefined}
        onMove={(step) => move(shown.indexOf(item), shown.indexOf(item) + step)}
      />
    );
  };

  return (
    <View testID="modify-fields" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t('modals.modify-fields')}
        leftComponent="back"
        onCancel={leave}
        rightComponent="done"
        rightComponentAction={() => void save()}
      />
      <HeaderDivider />
      <View style={styles.search}>
        <SearchInput
          value={search}
          onInputChange={setSearch}
          placeholder={t('modify-fields.search-placeholder')}
        />
      </View>
      <Animated.ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {shown.every(isDivider) ? (
          <NoSearchResults isMarginTop />
        ) : (
          <SortableRows
            orderKey={[rejectedMoves, ...stored.map(getSlug)].join(' ')}
            data={shown}
            keyExtractor={getSlug}
            customHandle
            scrollableRef={scroller}
            activeItemScale={1.05}
            onDragEnd={({ fromIndex, toIndex }) => move(fromIndex, toIndex)}
            renderItem={({ item }) => renderItem(item)}
          />
        )}
      </Animated.ScrollView>
      <AddItemFooter title={t('solutions.fields.add-new-field')} color={color} onPress={addField} />
      {isFocused ? <FieldTypeModal /> : null}
    </View>
  );
});
