/*
 * Edits how a field links to records of another table: the format of the cards, the table, the
 * fields they display, and the entries allowed. The linked table is the centre: its id selects the
 * structure for the list of displayed fields and the solution named in the hint. Choosing another
 * table therefore also replaces the displayed fields and clears the order. The fields and the
 * order are edited further in a sheet, which works on the same form through the functions passed
 * to it.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useFormContext } from 'react-hook-form';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { LinkedStandardDisplay } from '@/cells/parts/LinkedStandardDisplay';
import { useTranslation } from '@/i18n/useTranslation';
import { renewApplications } from '@/live/loadApplication';
import { LinkedRecordDisplayFormat } from '@/model/fields/LinkedRecordDisplayFormat';
import { CreateFieldScreens } from '@/navigation/routes';
import { useFieldsToDisplay } from '@/report-engine/useFieldsToDisplay';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Badge } from '@/ui/feedback/Badge';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { readableColor } from '@/ui/theme/readableColor';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { AllowedEntriesSwitcher } from '../controls/AllowedEntriesSwitcher';
import { DisplayedFields } from '../controls/DisplayedFields';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { Hint, Label } from '../controls/SettingTexts';
import { useLinkedTable } from '../controls/useLinkedTable';
import { useSetSetting, useSetting } from '../controls/useSetting';
import { useFieldHook } from '../useFieldHook';
import { LinkedRecordPicture } from './pictures';

/**
 * The picker offers the formats in this order. Standard is the one drawn by LinkedStandardDisplay,
 * the other three by LinkedRecordPicture.
 */
const { compact, simplified, standard, expanded } = LinkedRecordDisplayFormat;

/** The tables of all solutions, by the name of their solution. */
function useTables() {
  const { applicationListStore, solutionListStore } = useStores();
  // Solutions with a delete date are left out of the map, and the filter below then drops their
  // tables too.
  const names = new Map(
    solutionListStore.solutions.filter(({ delete_date: date }) => !date).map(({ id, name }) => [id, name]),
  );
  // The values are copied into a new array before sorting, so the store keeps its order. Tables of
  // one solution end up next to each other, as the picker groups them, and keep the order of the
  // store among themselves.
  return [...applicationListStore.applications.values()]
    .filter(({ solution }) => names.has(solution))
    .map((application) => ({ application, solutionName: names.get(application.solution) ?? '' }))
    .sort((a, b) => a.solutionName.localeCompare(b.solutionName));
}

/** Opens the fields and the order of linked records, with a preview of their cards. */
const EditButton = observer(function EditButton() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  const { getValues } = useFormContext();
  // Stands in for setValue of the form in the sheet, so that changes made there go through the
  // same setter as the settings on this screen. The cast below widens its parameters to what the
  // sheet expects.
  const setSetting = useSetSetting();
  return (
    <Touchable
      testID="edit-linked-record-fields"
      hitSlop={12}
      style={{ marginLeft: 'auto' }}
      onPress={() =>
        openSheet(CreateFieldScreens.linkedRecordSettings, {
          formContext: { getValues, setValue: setSetting as (name: string, value: unknown) => void },
        })
      }
    >
      <SmallFont style={{ color: readableColor(adaptiveSolutionColor, theme) }}>
        {t('linked-record.edit')}
      </SmallFont>
    </Touchable>
  );
});

export const LinkedRecordSettings = observer(function LinkedRecordSettings() {
  const { t } = useTranslation();
  // Shared by the scroll view and DisplayedFields, which needs the view it lies in while fields
  // are reordered.
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const { currentApplication } = useRecordModalData();
  // For an existing field the table can't be changed: the picker is disabled and the hint below it
  // explains this instead of naming the solution.
  const { isModifyField } = useFieldHook();
  const { firstFiveVisibleFields } = useFieldsToDisplay();
  // Runs on mount because of the empty list. React takes the result of an effect for its cleanup,
  // so renewApplications must return nothing or a function.
  useEffect(renewApplications, []);
  const tables = useTables();
  // Tables of the current solution by their order, where a missing order counts as 0: with the
  // orders 2, none and 1, the second table comes first.
  const siblings = tables
    .map(({ application }) => application)
    .filter(({ solution }) => solution === currentApplication.solution)
    .sort((a, b) => (a.order ?? 0) - (b.order ?? 0));
  // A new link points to the first table of the solution, or to the current one if the stores have
  // no tables of that solution yet.
  const standardTable = siblings[0]?.id ?? currentApplication.id;
  const [tableId] = useSetting('linked_application', standardTable);
  const table = useLinkedTable(tableId);
  // Starts with the fields chosen for the linked table; the badge counts them, and reordering them
  // stores the new list.
  const [visible, setVisible] = useSetting('visible_fields', firstFiveVisibleFields(tableId));
  // Without a control here, but part of the field.
  const [, setOrder] = useSetting('sort_data', null);
  useSetting('filter_data', null);

  return (
    <Animated.ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: 32, paddingBottom: 50 }}
    >
      <OptionSetting
        testID="display-format-linked-record"
        name="display_format"
        standard={compact}
        listTitle={t('display-format.title')}
        options={[compact, simplified, standard, expanded].map((value) => ({
          value,
          label: t(`linked-record.display-format.${value}`),
          sample:
            value === standard ? (
              <LinkedStandardDisplay title={t('linked-record.sample')} />
            ) : (
              <LinkedRecordPicture format={value} />
            ),
        }))}
      />
      <OptionSetting
        testID="link-application"
        name="linked_application"
        deletable="linked_application"
        standard={standardTable}
        title={t('linked-record.linked-application.title')}
        listTitle={t('linked-record.linked-application.choose-application')}
        isSearchable
        searchPlaceholder={t('linked-record.linked-application.search-placeholder')}
        disabled={isModifyField}
        options={tables.map(({ application, solutionName }) => ({
          value: application.id,
          label: application.name,
          group: solutionName,
        }))}
        onChange={(id) => {
          // Uses the new id, because tableId still holds the former table in this handler. The
          // former slugs would refer to fields of another structure.
          setVisible(firstFiveVisibleFields(id));
          // An order set for the former table does not carry over to the new one.
          setOrder(null);
        }}
      />
      <Hint style={{ marginTop: -20, marginBottom: 32 }}>
        {isModifyField
          ? t('linked-record.linked-application.info-tooltip')
          : t('linked-record.linked-record-settings.solution', {
              $solution: tables.find(({ application }) => application.id === tableId)?.solutionName ?? '',
            })}
      </Hint>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 }}>
        <Label mb={0}>{t('modals.fields-to-display')}</Label>
        <Badge value={visible.length} />
        <EditButton />
      </View>
      <DisplayedFields
        slugs={visible}
        structure={table?.structure ?? []}
        onReorder={setVisible}
        scroller={scroller}
      />
      <Label mt={32} mb={8}>
        {t('linked-record.allowedEntries')}
      </Label>
      <AllowedEntriesSwitcher />
      <RequiredSetting />
    </Animated.ScrollView>
  );
});
