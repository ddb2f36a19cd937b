import { plainText } from '@/fields/readValue';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';

const useStyles = makeStyles(({ colors }) => ({
  title: { color: withAlpha(colors.texts.inputText, 0.6) },
}));

export function TextField({ fieldValue, slug, ...views }: FieldCellProps) {
  const styles = useStyles();
  const text = plainText(fieldValue);
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont testID="text-field-input" numberOfLines={1} style={slug === 'title' && styles.title}>
        {text}
      </SmallFont>
    </CellFrame>
  );
}
