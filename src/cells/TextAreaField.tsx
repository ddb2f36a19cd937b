import { observer } from 'mobx-react-lite';
import { ReportView } from '@/model/reports/ReportView';
import { SmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { useReportView } from './parts/useReportView';

export const TextAreaField = observer(function TextAreaField({
  fieldValue,
  numberOfLines = 1,
  ...views
}: FieldCellProps) {
  const isOnBoard = useReportView() === ReportView.kanban;
  const text = typeof fieldValue === 'string' ? fieldValue : '';
  return (
    <CellFrame {...views} isEmpty={!text}>
      <SmallFont numberOfLines={(isOnBoard ? 5 : numberOfLines) || undefined} ellipsizeMode="tail">
        {text}
      </SmallFont>
    </CellFrame>
  );
});
