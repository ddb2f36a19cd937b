import { getRecordIdFormat } from '@/fields/configs/RecordIdFieldConfig';
import { plainText } from '@/fields/readValue';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';

/** An example id for previews. */
export const recordIdDisplayFormat = '37d8afs7a2h6d8s676s683cc';

export function RecordIdField({ fieldValue, params, ...views }: FieldCellProps) {
  const recordId = plainText(fieldValue);
  return (
    <CellFrame {...views} isEmpty={!recordId}>
      <SmallFont testID="recordId-field-input" numberOfLines={1}>
        {getRecordIdFormat({
          prefix: params?.prefix,
          recordId,
          suffix: params?.suffix,
          isIncludeLabels: params?.include_labels,
        })}
      </SmallFont>
    </CellFrame>
  );
}
