import { observer } from 'mobx-react-lite';
import { ReportView } from '@/model/ReportView';
import type { FieldCellProps } from './FieldCellProps';
import { Signature } from './Signature';
import { useReportView } from './useReportView';

export const SignatureField = observer(function SignatureField({ fieldValue }: FieldCellProps) {
  return <Signature signature={fieldValue} shortWidth={useReportView() === ReportView.kanban} />;
});
