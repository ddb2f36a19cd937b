import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { LinkedRecordDisplayFormat } from '@/model/fields/LinkedRecordDisplayFormat';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { FlashList } from '@/platform/FlashList';
import { useSort } from '@/report-engine/useSort';
import { useStores } from '@/stores/useStores';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useSearch } from '@/utils/useSearch';
import { createLinkedRecordSearch } from './findLinkedRecords';
import { getOwnOr, getPickerFields } from './getPickerFields';
import { LinkedRecordCard } from './LinkedRecordCard';
import { LinkedRecordNoResults } from './LinkedRecordNoResults';

type Props = {
  field: FieldModel;
  records: RecordModel[];
  relatedRecords: readonly RecordModel[];
  /** The ids of the records already linked. */
  linkedIds: readonly string[];
  chosen: readonly string[];
  onPress: (record: RecordModel) => void;
};

/** With fewer records than this, the search is hidden. */
const SMALLEST_SEARCHED_LIST = 6;

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: 16, paddingTop: 12 },
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingVertical: 12 },
  card: { paddingBottom: 8 },
}));

/** The linkable records, searched and sorted by the field's settings. */
export const RecordToLinkBody = observer(function RecordToLinkBody(props: Props) {
  const { field, records, relatedRecords, linkedIds, chosen, onPress } = props;
  const { params } = field;
  const styles = useStyles();
  const { t } = useTranslation();
  const stores = useStores();
  const { getSortedRecords } = useSort();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const structure = stores.applicationListStore.findApplication(params.linked_application ?? '')?.structure;

  const visibleFields = useMemo(() => {
    const title = structure?.filter(({ slug }) => slug === 'title') ?? [];
    return [...title, ...getPickerFields(params, structure)];
  }, [params, structure]);
  const filter = useMemo(
    () => createLinkedRecordSearch(visibleFields, stores, relatedRecords),
    [visibleFields, stores, relatedRecords],
  );
  const [found, search, setSearch] = useSearch(records, '', undefined, filter);

  const shown = useMemo(() => {
    const linked = new Set(linkedIds);
    const rules = getOwnOr<SortRuleModel>(params.select_record_modal_sort_data, params.sort_data);
    // Also by a part of a field that is shown whole: a date range can only be sorted by one of its dates.
    const shownSlugs = new Set(visibleFields.map(({ slug }) => extractParentSlug(slug)));
    const shownRules = rules.filter(({ field: address }) => shownSlugs.has(extractParentSlug(address)));
    const free = found.filter((record) => !linked.has(record.id) && !isRecordDeleted(record));
    return getSortedRecords(free, shownRules, structure);
    // The sorter is a new function on each render; selecting a record must not sort 10,000 records again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [found, linkedIds, params, visibleFields, structure]);
  const cardFields = useMemo(() => visibleFields.filter(({ slug }) => slug !== 'title'), [visibleFields]);

  return (
    <>
      {records.length >= SMALLEST_SEARCHED_LIST ? (
        <View style={styles.search}>
          <SearchInput
            value={search}
            onInputChange={setSearch}
            placeholder={t('linked-record.search-placeholder')}
          />
        </View>
      ) : null}
      {shown.length === 0 ? (
        <LinkedRecordNoResults />
      ) : (
        <View style={styles.list}>
          <FlashList
            data={shown}
            extraData={chosen}
            keyExtractor={keyFromTop(({ id }) => id)}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
            renderItem={({ item }) => (
              <View style={styles.card}>
                <LinkedRecordCard
                  record={item}
                  variant={LinkedRecordDisplayFormat.compact}
                  visibleFields={cardFields}
                  isActive={chosen.includes(item.id)}
                  activeColor={adaptiveSolutionColor}
                  onPress={() => onPress(item)}
                />
              </View>
            )}
          />
        </View>
      )}
    </>
  );
});
