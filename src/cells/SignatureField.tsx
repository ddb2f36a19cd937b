import { observer } from 'mobx-react-lite';
import { ReportView } from '@/model/reports/ReportView';
import type { FieldCellProps } from './FieldCellProps';
import { Signature } from './parts/Signature';
import { useReportView } from './parts/useReportView';

export const SignatureField = observer(function SignatureField({ fieldValue }: FieldCellProps) {
  return <Signature signature={fieldValue} shortWidth={useReportView() === ReportView.kanban} />;
});
