import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { RecordService } from '@/api/RecordService';
import { useTranslation } from '@/i18n/useTranslation';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { LinkedRecordDisplayFormat } from '@/model/fields/LinkedRecordDisplayFormat';
import type { RecordModel } from '@/model/records/RecordModel';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useParams } from '@/navigation/useParams';
import { FlashList } from '@/platform/FlashList';
import { type LinkedRecordFilter, readLinkedRecordFilter } from '@/report-engine/linkedRecordFilter';
import { useFilterNew } from '@/report-engine/useFilterNew';
import { useSort } from '@/report-engine/useSort';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Badge } from '@/ui/feedback/Badge';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { RectangleSkeleton } from '@/ui/feedback/RectangleSkeleton';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { useLoad } from '@/ui/hooks/useLoad';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { FieldToDisplaySettings, type LinkedRecordView } from './FieldToDisplaySettings';
import { getCardFields } from './getCardFields';
import { getFieldsToLoad } from './getFieldsToLoad';
import { LinkedRecordCard } from './LinkedRecordCard';
import { LinkedRecordNoResults } from './LinkedRecordNoResults';
import type { LinkedRecordSettingsRouteParams } from './linkedRecordSettingsRoute';

type FormContext = NonNullable<LinkedRecordSettingsRouteParams['formContext']>;

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  body: { flex: 1, padding: 16, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 16, gap: 8 },
  title: { textTransform: 'uppercase', color: colors.texts.mediumGray },
  settings: { marginLeft: 'auto' },
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  card: { paddingBottom: 8 },
}));

/**
 * Previews the records of a linked-record field, and configures which fields are shown and how records are
 * sorted.
 */
export function LinkedRecordSettingsModal() {
  const { formContext } = useParams('LinkedRecordSettings');
  return formContext ? <Settings form={formContext} /> : null;
}

const Settings = observer(function Settings({ form }: { form: FormContext }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const [opened] = useState<LinkedRecordView>(() => ({
    visibleFields: (form.getValues('visible_fields') as string[] | undefined) ?? [],
    rules: (form.getValues('sort_data') as SortRuleModel[] | null | undefined) || [],
  }));
  const [changes, setChanges] = useState<Partial<LinkedRecordView>>({});
  const view = { ...opened, ...changes };
  const leave = useConfirmLeave(!isEqual(view, opened));
  const [areSettingsShown, setAreSettingsShown] = useState(false);
  const filter = readLinkedRecordFilter(form.getValues('filter_data'));
  const { records, structure, isLoading, hasFailed, retry } = useRecordsOf(
    form.getValues('linked_application') as string,
    filter,
    view,
  );
  const { getSortedRecords } = useSort();
  const preview = useMemo(
    () => getSortedRecords(records, view.rules, structure),
    // The sorter is a new function on each render.
    // oxlint-disable-next-line react/exhaustive-deps
    [records, view.rules, structure],
  );
  const cardFields = useMemo(
    () => getCardFields(view.visibleFields, structure),
    [view.visibleFields, structure],
  );

  const save = () => {
    if (changes.visibleFields) form.setValue('visible_fields', changes.visibleFields);
    if (changes.rules) form.setValue('sort_data', changes.rules);
    form.setValue('filter_data', filter?.fields.length ? filter : null);
    leave();
  };

  return (
    <View style={styles.screen}>
      <ModalHeader
        title={t('linked-record.linked-record-settings.title')}
        onCancel={leave}
        rightComponent="save"
        rightComponentAction={save}
      />
      <HeaderDivider />
      {isLoading ? (
        <View style={styles.body}>
          <RectangleSkeleton count={9} height={64} borderRadius={8} marginBottom={8} />
        </View>
      ) : null}
      {hasFailed ? <LoadFailure onRetry={retry} /> : null}
      {isLoading || hasFailed ? null : (
        <>
          <View style={styles.row}>
            <SmallFont style={styles.title}>{t('linked-record.linked-record-settings.records')}</SmallFont>
            <Badge value={preview.length} />
            <Touchable
              testID="settings-button-linked-record"
              hitSlop={12}
              onPress={() => setAreSettingsShown(true)}
              style={styles.settings}
            >
              <SmallFont style={{ color: solutionTextColor }}>
                {t('linked-record.linked-record-settings.settings')}
              </SmallFont>
            </Touchable>
          </View>
          {preview.length === 0 ? (
            <LinkedRecordNoResults />
          ) : (
            <View style={styles.list}>
              <FlashList
                data={preview}
                extraData={cardFields}
                keyExtractor={({ id }) => id}
                contentContainerStyle={styles.content}
                renderItem={({ item }) => (
                  <View style={styles.card}>
                    <LinkedRecordCard
                      record={item}
                      variant={form.getValues('display_format') as LinkedRecordDisplayFormat | undefined}
                      visibleFields={cardFields}
                    />
                  </View>
                )}
              />
            </View>
          )}
        </>
      )}
      <FieldToDisplaySettings
        isVisible={areSettingsShown}
        onClose={() => setAreSettingsShown(false)}
        structure={structure}
        view={view}
        onChange={(changed) => setChanges((earlier) => ({ ...earlier, ...changed }))}
        filter={filter}
      />
    </View>
  );
});

const noRecords: readonly RecordModel[] = [];

/** The records that can be linked in the field. */
function useRecordsOf(
  applicationId: string,
  filter: LinkedRecordFilter | undefined,
  { visibleFields, rules }: LinkedRecordView,
) {
  const application = useStores().applicationListStore.findApplication(applicationId);
  const structure = useMemo(() => application?.structure ?? [], [application]);
  const sortSlugs = rules.map(({ field }) => extractParentSlug(field));
  const shownFields = getCardFields([...visibleFields, ...sortSlugs], structure);
  const { getFilteredRecords } = useFilterNew(filter, structure, application?.id, shownFields);
  const fields = getFieldsToLoad(structure, [
    ...visibleFields,
    ...sortSlugs,
    ...(filter?.fields ?? []).map(({ field }) => field),
  ]);
  const { data, ...state } = useLoad(`${applicationId} ${fields.join()}`, async () => {
    const { items } = await RecordService.fetchRecordsByApplicationId(applicationId, { fields });
    // No record is being edited, though the store still knows the last one: nothing is chosen in its fields.
    return (await getFilteredRecords(items, () => [])).recordsForDisplay;
  });
  return { ...state, records: data ?? noRecords, structure };
}
