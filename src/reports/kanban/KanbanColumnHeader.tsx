import { memo } from 'react';
import { View } from 'react-native';
import { Fields } from '@/cells/Fields';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { nameAround } from '@/ui/buttons/aroundButtons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { KanbanGroupModel } from './kanbanData';

interface Props {
  column: KanbanGroupModel;
  field: FieldModel;
  reportId: string;
  width: number;
}

const useStyles = makeStyles(({ colors }) => ({
  line: { flexDirection: 'row', alignItems: 'center', height: '100%', paddingHorizontal: 12 },
  title: { flex: 1, flexDirection: 'row', minWidth: 0, overflow: 'hidden' },
  count: { flexShrink: 0, marginLeft: 12, color: colors.texts.gray },
}));

/** The value that the cards of a column have in common, and their number. */
export const KanbanColumnHeader = memo(function KanbanColumnHeader({
  column,
  field,
  reportId,
  width,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { value, title, defaultValue, itemLength } = column;
  return (
    <View testID="kanban-column-header" {...nameAround(title)} style={[styles.line, { width }]}>
      <View style={styles.title}>
        {value === null ? (
          <SmallFont numberOfLines={1}>{title}</SmallFont>
        ) : (
          <Fields
            type={field.field_type}
            slug={field.slug}
            recordId={reportId}
            fieldValue={defaultValue?.[field.slug]}
            params={field.params}
            editable={false}
          />
        )}
      </View>
      <SmallFont numberOfLines={1} style={styles.count}>
        {t('record-grouping.group-records-size-title', { count: itemLength })}
      </SmallFont>
    </View>
  );
});
