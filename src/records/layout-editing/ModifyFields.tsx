import { useIsFocused, useNavigation } from '@react-navigation/native';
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
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { NoSearchResults } from '@/ui/feedback/NoSearchResults';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { HeaderDivider, IndentedDivider } from '@/ui/lists/dividers';
import { useModifyField } from '@/ui/navigation/useModifyField';
import { FieldTypeModal } from '@/ui/registers/fieldParts';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { placeReordered } from '@/utils/lists';
import { saveLayout } from '../saving/saveLayout';
import { FieldDraggableItem } from './FieldDraggableItem';
import {
  generateReportVisibleFields,
  getUpdatedStructureLayout,
  getSlug,
  keepOrder,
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

const isDivider = ({ slug }: FieldModel) => slug === VIEW_DIVIDER_SLUG;
const isShown = (entry: FieldModel) => isDivider(entry) || (!entry.params.hidden && entry.label !== '');

/** Reorders the fields in the forms of a table. */
export const ModifyFields = observer(function ModifyFields() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { fieldStore } = useStores();
  const { currentApplication: application } = useRecordModalData();
  const { adaptiveSolutionColor: color, isLightTheme } = useAdaptiveSolutionColor();
  const modifyField = useModifyField();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [search, setSearch] = useState('');
  const [state, setState] = useState(() => ({
    application,
    entries: generateReportVisibleFields(application),
    isRearranged: false,
    // Part of the list's key: the list has its own order state, so remount it to revert a rejected move.
    revision: 0,
  }));
  let { entries } = state;
  if (state.application !== application) {
    // A field was added or changed, or another member reordered the form.
    const stored = generateReportVisibleFields(application);
    entries = state.isRearranged ? keepOrder(stored, entries) : stored;
    setState({ ...state, application, entries, revision: state.revision + 1 });
  }

  const query = search.trim().toLowerCase();
  const shown = entries.filter(
    (entry) => isShown(entry) && (!query || isDivider(entry) || entry.label.toLowerCase().startsWith(query)),
  );

  const reorder = (reordered: FieldModel[]) => {
    // Fields cannot be moved to the other column.
    const isAllowed = reordered.findIndex(isDivider) === shown.findIndex(isDivider);
    setState({
      ...state,
      entries: isAllowed ? placeReordered(entries, reordered, getSlug) : entries,
      isRearranged: state.isRearranged || isAllowed,
      revision: state.revision + (isAllowed ? 0 : 1),
    });
  };
  const moveByKey = (field: FieldModel, step: -1 | 1) => {
    const from = shown.indexOf(field);
    const to = from + step;
    if (to >= 0 && to < shown.length) reorder(shown.toSpliced(from, 1).toSpliced(to, 0, field));
  };
  const save = () => {
    navigation.goBack();
    if (!state.isRearranged) return;
    const reorderFields = (layout: StructureLayout) =>
      getUpdatedStructureLayout(entries, { structure_layout: layout });
    void withBusy(() => saveLayout(application, reorderFields), { applicationId: application.id });
  };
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
        onMove={(step) => moveByKey(item, step)}
      />
    );
  };

  return (
    <View testID="modify-fields" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t('modals.modify-fields')}
        leftComponent="back"
        onCancel={navigation.goBack}
        rightComponent="done"
        rightComponentAction={save}
      />
      <HeaderDivider />
      <View style={styles.search}>
        <SearchInput
          value={search}
          onInputChange={setSearch}
          placeholder={t('modify-fields.search-placeholder')}
          isInputTransparent={!isLightTheme}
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
          <Sortable.Grid
            key={state.revision}
            columns={1}
            data={shown}
            keyExtractor={getSlug}
            customHandle
            scrollableRef={scroller}
            overDrag="vertical"
            activeItemScale={1.05}
            onDragEnd={({ data }) => reorder(data)}
            renderItem={({ item }) => renderItem(item)}
          />
        )}
      </Animated.ScrollView>
      <AddItemFooter title={t('solutions.fields.add-new-field')} color={color} onPress={addField} />
      {isFocused ? <FieldTypeModal /> : null}
    </View>
  );
});
