import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ReportView } from '@/model/reports/ReportView';
import { useReportView } from './useReportView';

/** Board cards write the field's name over the value: some values need more room below it. */
export const BoardMargin = observer(function BoardMargin({
  height = 4,
  children,
}: {
  height?: number;
  children: ReactNode;
}) {
  if (useReportView() !== ReportView.kanban) return children;
  return <View style={{ marginTop: height }}>{children}</View>;
});
