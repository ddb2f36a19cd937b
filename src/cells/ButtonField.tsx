import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { ReportView } from '@/model/reports/ReportView';
import type { FieldCellProps } from './FieldCellProps';
import { Button } from './parts/Button';
import { getButtonAddress } from './parts/getButtonAddress';
import { useReportView } from './parts/useReportView';

export const ButtonField = observer(function ButtonField({ fieldValue, params }: FieldCellProps) {
  const isGrid = useReportView() === ReportView.grid;
  return (
    <Button
      disabled={!getButtonAddress(params, fieldValue)}
      color={params?.color}
      displayFormat={params?.display_format}
      buttonLabel={plainText(params?.button_label)}
      isGrid={isGrid}
      textSize={14}
    />
  );
});
