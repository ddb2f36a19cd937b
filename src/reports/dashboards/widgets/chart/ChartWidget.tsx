import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { hasTable } from '@/stores/hasTable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DASHBOARD_CONTAINER_HEIGHT } from '../../dashboardSizes';
import { InvalidWidget } from '../../InvalidWidget';
import { useGetWidgetValue } from '../../useGetWidgetValue';
import { useNavigateDrillIn } from '../../useNavigateDrillIn';
import { WidgetFailure } from '../../WidgetFailure';
import type { WidgetProps } from '../../WidgetProps';
import { Chart, ChartLoader } from './Chart';
import { ChartHeader } from './ChartHeader';
import { ChartValueModel } from './ChartValueModel';
import { ChartWidgetFooter } from './ChartWidgetFooter';

const useStyles = makeStyles(() => ({
  panel: { height: DASHBOARD_CONTAINER_HEIGHT.L, gap: 8 },
}));

/** A chart with its totals and legend. Pressing a part of it opens the records behind it. */
export const ChartWidget = observer(function ChartWidget({ widget }: WidgetProps<WidgetOf<'chart-widget'>>) {
  const styles = useStyles();
  const { name, params } = widget;
  const hasFields = params.values.every(({ slug }) => slug);
  const canAsk = hasFields && hasTable(params.application);
  const { value, isLoading, hasFailed, retry } = useGetWidgetValue(widget, ChartValueModel, canAsk);
  const { handleDrillIn } = useNavigateDrillIn(widget);

  if (!canAsk || (value?.error && !hasFailed)) return <InvalidWidget />;
  if (hasFailed || isLoading || !value || value.error)
    return (
      <View style={styles.panel}>{hasFailed ? <WidgetFailure onRetry={retry} /> : <ChartLoader />}</View>
    );

  const { data: chartData, totals, legends } = value.data;
  return (
    <View style={styles.panel}>
      {totals.length && chartData?.series.length ? <ChartHeader totals={totals} /> : null}
      <Chart chartData={chartData} params={params} title={name} onChartClick={handleDrillIn} />
      <ChartWidgetFooter legends={legends} benchmarks={params.benchmarks} />
    </View>
  );
});
