/*
 * Lets the user arrange the columns of a sub-items field on a small preview of its table. The
 * screen keeps no copy of the field: it reads the form of the sheet below, which comes in through
 * the route, and writes each change back there at once. The pills and column titles open further
 * sheets, whose results come back as callbacks and go through `change`. A new column takes another
 * way, through the field store, where a reaction picks it up. "Done" therefore only goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { CircleCount } from '@/cells/parts/CircleCount';
import { increaseSubItemsLimit } from '@/fields/fieldLimits';
import { useTranslation } from '@/i18n/useTranslation';
import { isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf, typesWith } from '@/model/fields/fieldTypes';
import {
  Actions,
  defaultSortModel,
  getFieldSort,
  getSubItemsView,
  handleAddSubItem,
  mapFilterAvailableFields,
  runColumnAction,
  showColumns,
  updateSort,
} from '@/model/fields/subItems';
import { Modal } from '@/model/records/Modal';
import { selectedFieldItem } from '@/model/reports/fieldsToDisplay';
import { SortDirection } from '@/model/reports/SortDirection';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { ModalScreens, SolutionScreens } from '@/navigation/routes';
import { useParams } from '@/navigation/useParams';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import type { SheetParams } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon, ArrowDownSmallIcon } from '@/ui/icons/icons';
import { HeaderDivider } from '@/ui/lists/dividers';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { useOpenSubItemsFilter } from '@/ui/navigation/useOpenSubItemsFilter';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { getTextColorOn, withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { FieldTypeModal } from '../type-picker/FieldTypeModal';
import { type SubItemsForm, useSubItemsForm } from './useSubItemsForm';

/**
 * Merges with the interface of that module, which is what gives `useParams('SubItemOptions')` its
 * type.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The form of the field sheet below, which the screen edits. */
    SubItemOptions: SheetParams & { formMethods: SubItemsForm };
  }
}

const TEXTS = 'field-types.subItems.options';
const COLUMN_WIDTH = 115;
/**
 * Widths of the grey sample bars, as shares of the room in a column. The length of the list is
 * also the number of sample rows.
 */
const SAMPLE_ROWS = [0.9, 0.5, 0.7, 0.4];
/**
 * Worked out once, when the module loads, so the picker gets the same value in each render.
 */
const excludedTypes = typesWith('notInSubItems');

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  pills: { flexDirection: 'row', gap: 12, padding: 13, paddingHorizontal: 16 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 32,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.border.mercury,
  },
  columns: { flexGrow: 1, paddingHorizontal: 16 },
  column: { width: COLUMN_WIDTH },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingRight: 8 },
  /** In the row of the titles, not as high as the columns. */
  add: { alignSelf: 'flex-start' },
  label: { flexShrink: 1, color: colors.texts.gray },
  bar: { height: 16, marginVertical: 8, borderRadius: 8, backgroundColor: colors.container.fieldTag },
  ascending: { transform: [{ rotate: '180deg' }] },
}));

/** The columns of a sub-items field: which are shown, how its items are sorted and filtered, and new ones. */
export const FieldsModal = observer(function FieldsModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const openSheet = useOpenSheet();
  const openFilter = useOpenSubItemsFilter();
  const { fieldStore, fieldsRegistryStore } = useStores();
  const { getSortTitles } = useFieldsToDisplay();
  const { adaptiveSolutionColor: color, isLightTheme } = useAdaptiveSolutionColor();
  // `field` follows the form and renders the screen again, whereas `getField` reads the form at
  // the moment of the call. Callbacks that run later need the second.
  const { field, getField, change } = useSubItemsForm(useParams('SubItemOptions').formMethods);
  const { structure = [], visible_fields: visible = [] } = field.params;
  const view = getSubItemsView(field);
  // Without a sort there are no rules, which leaves the sort pill inactive and the columns without
  // arrows.
  const rules = view.sort_data ?? [];
  // A slug for which no field is found adds nothing, as `flatMap` drops the empty list. The order
  // is that of `visible_fields`, not that of the structure.
  const columns = visible.flatMap((slug) => selectedFieldItem(structure, slug) ?? []);
  const filterable = mapFilterAvailableFields(structure);

  // The sheet of a new column passes it on here, not to the record form that may be open below.
  useEffect(() => {
    fieldStore.setSubItemFieldActionId('');
    // The returned disposer is the cleanup of the effect, so the screen stops listening when it
    // unmounts. A reaction does not run for the value it starts with, only for later changes.
    return reaction(
      () => fieldStore.addSubItemField,
      (column) => {
        // Clearing the store below sets off the reaction once more, this time with `undefined`.
        // That run ends here.
        if (!column) return;
        // Cleared so that the next column counts as a change again, and so that this one is not
        // added twice.
        fieldStore.setAddSubItemField(undefined);
        // `change` comes from an earlier render, but it reads the form when called, so columns
        // added since then are kept.
        change((current) => handleAddSubItem(current, column));
      },
    );
    // oxlint-disable-next-line react/exhaustive-deps -- reads the form when a column arrives
  }, [fieldStore]);

  const editColumns = () =>
    openSheet(SolutionScreens.fieldToDisplay, {
      visibleFields: visible,
      structure,
      // Works on the field as it is when the sheet is done, not as it was when the sheet opened.
      onDone: (slugs) => change((current) => showColumns(current, slugs)),
    });
  // The filter gets the function and not `field`, so it can read the form whenever it needs to.
  const editFilter = () => openFilter(getField, fieldStore.currentFieldSlug ?? '', change);
  const editSort = () => {
    const standard = fieldsRegistryStore.fieldsRegistry.subitemsfield?.params?.structure;
    openSheet(ModalScreens.sortModal, {
      type: ViewControlType.Sort,
      title: t('toolbar.sort'),
      headerLeftButton: 'back',
      headerRightButton: 'done',
      hasClearButton: true,
      abilityToAddNewSort: true,
      fieldsStructure: structure,
      isDraft: true,
      sortFields: defaultSortModel(view, structure, standard),
      // These `rules` are the ones chosen in the sheet and hide the outer `rules` of the render.
      onSubmit: (rules) => change((current) => updateSort(current, rules)),
    });
  };

  const run = (action: Actions, { slug }: FieldModel) => {
    // Comes before the change, with a structure that still lists the column. The helper is given
    // only the slug and this structure to work with, so keep the order.
    if (action === Actions.DELETE) increaseSubItemsLimit({ slug, structure });
    change((current) => runColumnAction(current, action, slug));
  };
  // Removal is offered only while at least two columns are shown, so that this menu cannot empty
  // the table, and not for a system field. A column without a sort rule passes an undefined
  // direction.
  const openColumn = (column: FieldModel) => {
    fieldStore.setCurrentFieldSlug(column.slug);
    openSheet(ModalScreens.subItemFieldAction, {
      isOnCreateField: true,
      removeAvailable: visible.length > 1 && !traitsOf(column.field_type).isSystemField,
      isPart: isNestedFieldBySlug(column.slug),
      sortDirection: getFieldSort(rules, column.slug)?.direction,
      sortTitles: getSortTitles(column),
      shouldDisplayFilter: false,
      parentFieldName: field.label,
      targetFieldName: column.label,
      handleAction: (action: Actions) => run(action, column),
    });
  };
  // The type picker at the end of the screen gets the structure of the sub-items, not that of the
  // solution. The finished column comes back through the reaction above.
  const addColumn = () => fieldStore.handleModal(Modal.fieldTypes);

  // The filter pill is left out if no column can be filtered; its `false` is taken out at the end.
  // It has no `count`, so when active it is coloured but shows no circle.
  const pills = [
    { name: 'fields', isActive: visible.length > 0, count: visible.length, onPress: editColumns },
    filterable.length > 0 && { name: 'filter', isActive: Boolean(view.filter_data), onPress: editFilter },
    { name: 'sort', isActive: rules.length > 0, count: rules.length, onPress: editSort },
  ].filter((pill) => pill !== false);
  return (
    <View testID="sub-item-options" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t(`${TEXTS}.title`)}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={() => navigation.goBack()}
      />
      <HeaderDivider />
      <View style={styles.pills}>
        {pills.map(({ name, isActive, count, onPress }) => (
          <Touchable
            key={name}
            testID={`sub-items-${name}`}
            onPress={onPress}
            style={[
              styles.pill,
              isActive && { borderWidth: 0, backgroundColor: withAlpha(color, isLightTheme ? 0.4 : 0.1) },
            ]}
          >
            <ExtraSmallFont>{t(`${TEXTS}.option-${name}`)}</ExtraSmallFont>
            {isActive && count ? (
              <View>
                <CircleCount
                  count={count}
                  width={27}
                  height={24}
                  background={color}
                  countColor={getTextColorOn(color)}
                />
              </View>
            ) : null}
          </Touchable>
        ))}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.columns}>
        {columns.map((column, index) => {
          // The place of the column in the sort order, or -1 if it is not sorted by. With the
          // rules b ascending, then a descending, b shows a turned arrow and 1, and a shows the
          // arrow as drawn and 2. With a single rule the number is left out.
          const level = rules.findIndex((rule) => rule.field === column.slug);
          // For -1 the lookup gives `undefined`, hence the optional chaining, and the result is
          // false.
          const isAscending = rules[level]?.direction === SortDirection.asc;
          return (
            <View key={column.slug} style={styles.column}>
              <Touchable
                testID={`sub-items-column-${column.label}`}
                onPress={() => openColumn(column)}
                style={styles.title}
              >
                <ExtraSmallFont numberOfLines={1} style={styles.label}>
                  {column.label}
                </ExtraSmallFont>
                {level >= 0 ? (
                  <View style={isAscending && styles.ascending}>
                    <ArrowDownSmallIcon fill={color} />
                  </View>
                ) : null}
                {level >= 0 && rules.length > 1 ? <ExtraSmallFont>{level + 1}</ExtraSmallFont> : null}
              </Touchable>
              {SAMPLE_ROWS.map((_, row) => {
                // Each column starts one share further on, so that neighbours look different. In
                // the second column (index 1), row 3 gives (3 + 1) % 4 = 0, so 0.9. The remainder
                // stays within the list, which is why the `!` holds. The fifth column looks like
                // the first again.
                const share = SAMPLE_ROWS[(row + index) % SAMPLE_ROWS.length]!;
                // The 24 keep a gap to the next column: the widest bar is 0.9 * (115 - 24) = 81.9.
                return <View key={row} style={[styles.bar, { width: share * (COLUMN_WIDTH - 24) }]} />;
              })}
            </View>
          );
        })}
        <Touchable
          testID="sub-items-add-column"
          accessibilityLabel={t('accessibility.add-field')}
          hitSlop={8}
          onPress={addColumn}
          style={[styles.title, styles.add]}
        >
          <AddIcon fill={color} />
        </Touchable>
      </ScrollView>
      <FieldTypeModal
        shouldCreateField={false}
        fieldsStructure={structure}
        excludeFieldTypes={excludedTypes}
      />
    </View>
  );
});
