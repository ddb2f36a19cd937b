import { observer } from 'mobx-react-lite';
import { memberOf, plainText, textMember } from '@/fields/readValue';
import { ReportView } from '@/model/ReportView';
import { Button, URLType } from './Button';
import type { FieldCellProps } from './FieldCellProps';
import { useReportView } from './useReportView';

export const ButtonField = observer(function ButtonField({ fieldValue, params }: FieldCellProps) {
  const isGrid = useReportView() === ReportView.grid;
  const action = memberOf(params?.button_actions_params, 'open_url');
  const isFormula = textMember(action, 'url_type') === URLType.FORMULA;
  const address = isFormula ? plainText(fieldValue) : textMember(action, 'static_url');
  return (
    <Button
      disabled={!address}
      color={params?.color}
      displayFormat={params?.display_format}
      buttonLabel={plainText(params?.button_label)}
      isGrid={isGrid}
      textSize={14}
    />
  );
});
