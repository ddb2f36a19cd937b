import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { quietly } from '@/api/api';
import { getTitle } from '@/fields/getTitle';
import { getLinkedRecords, recordsById } from '@/fields/linkedRecords';
import { useStores } from '@/stores/useStores';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { isArrayOfStrings } from '@/utils/lists';
import { LinkedRecordsModal } from '../../../settings/choosers/LinkedRecordsModal';
import { useLinkableRecords } from '../../../settings/choosers/useLinkableRecords';
import type { FilterFieldProps } from './FilterFieldProps';
import { FilterWidgetFieldContainer } from './FilterWidgetFieldContainer';
import { useDropDeleted } from './useDropDeleted';

const useStyles = makeStyles(({ colors }) => ({
  pill: {
    flexShrink: 1,
    justifyContent: 'center',
    minWidth: 40,
    height: 30,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: colors.container.background,
  },
  label: { textAlign: 'center', color: colors.texts.darkBlue },
}));

function LinkedRecordFieldPill({ label }: { label: string }) {
  const styles = useStyles();
  return (
    <View style={styles.pill}>
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} numberOfLines={1} style={styles.label}>
        {label}
      </SmallFont>
    </View>
  );
}

export const FilterWidgetLinkedRecordField = observer(function FilterWidgetLinkedRecordField({
  preset,
  fieldStructure,
  chosen,
  onFilterUpdate,
}: FilterFieldProps) {
  const stores = useStores();
  const [isChoosing, setIsChoosing] = useState(false);
  const applicationId = fieldStructure.params.linked_application ?? undefined;
  const ids = isArrayOfStrings(chosen) ? chosen : [];
  const isNeeded = isChoosing || ids.length > 0;
  const { records, isLoading, hasFailed, retry, reload, placeholder } = useLinkableRecords(
    applicationId,
    isNeeded,
    quietly,
  );
  const kept = ids.filter((id) => recordsById(records).has(id));
  useDropDeleted(!isLoading && !hasFailed && kept.length < ids.length, () => onFilterUpdate(kept));
  const open = () => {
    setIsChoosing(true);
    if (hasFailed) retry();
    // With a choice, the records stay loaded: there may be new ones since.
    else reload();
  };
  return (
    <>
      <FilterWidgetFieldContainer label={fieldStructure.label} comparison={preset.comparison} onPress={open}>
        {ids.map((id) => {
          const [record] = getLinkedRecords([id], stores, applicationId, records);
          // Without a title while the records are loading: the filter is in force all the same.
          return <LinkedRecordFieldPill key={id} label={record ? getTitle(record) : ''} />;
        })}
      </FilterWidgetFieldContainer>
      <LinkedRecordsModal
        isVisible={isChoosing}
        records={records}
        inputItem={ids}
        isSingleSelect={false}
        placeholder={placeholder}
        onChange={onFilterUpdate}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
});
