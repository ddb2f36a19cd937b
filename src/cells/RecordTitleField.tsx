import { plainText } from '@/fields/readValue';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';

const useStyles = makeStyles(({ colors }) => ({
  title: { fontWeight: '400', color: colors.texts.inputText },
}));

export function RecordTitleField({ fieldValue, record, ...views }: FieldCellProps) {
  const styles = useStyles();
  const title = plainText(fieldValue);
  return (
    <CellFrame {...views} isEmpty={!title && Boolean(views.EmptyViewComponent)}>
      <SmallFont numberOfLines={1} style={styles.title}>
        {title || plainText(record?.title)}
      </SmallFont>
    </CellFrame>
  );
}
