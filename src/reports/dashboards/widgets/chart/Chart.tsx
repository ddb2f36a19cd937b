import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, useWindowDimensions, View } from 'react-native';
import type { WidgetFilter } from '@/model/reports/widgetFilter';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { WebView } from '@/platform/WebView';
import type { WebViewHandle, WebViewMessageEvent } from '@/platform/WebView.types';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useLatest } from '@/utils/useLatest';
import { WidgetFailure } from '../../WidgetFailure';
import {
  type ChartParams,
  createStartMessage,
  readChartClick,
  SOURCE,
  WEBVIEW_ON_LOAD_END_DELAY,
} from './chartPage';
import type { ChartData } from './ChartValueModel';
import { InvalidChartData } from './InvalidChartData';

interface Props {
  chartData?: ChartData | null;
  params: ChartParams;
  /** Read out by screen readers. */
  title: string;
  /** A part of the chart was pressed. */
  onChartClick?: (data: { filter?: WidgetFilter }) => void;
}

const useStyles = makeStyles(() => ({
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));

/** The chart itself, drawn by the platform's chart page. */
export function Chart({ chartData, ...rest }: Props) {
  const { width } = useWindowDimensions();
  const [hasFailed, setHasFailed] = useState(false);
  if (!chartData?.series.length) return <InvalidChartData />;
  if (hasFailed) return <WidgetFailure onRetry={() => setHasFailed(false)} />;
  // The page draws for the size that it has when it starts.
  return <ChartPage key={width} chartData={chartData} onError={() => setHasFailed(true)} {...rest} />;
}

type PageProps = Props & { chartData: ChartData; onError: () => void };

const ChartPage = observer(function ChartPage({
  chartData,
  params,
  title,
  onChartClick,
  onError,
}: PageProps) {
  const { userPreferencesStore } = useStores();
  const page = useRef<WebViewHandle>(null);
  const startDelay = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(startDelay.current), []);

  const start = useLatest(() =>
    page.current?.postMessage(createStartMessage(chartData, params, userPreferencesStore)),
  );
  const scheduleStart = () => {
    clearTimeout(startDelay.current);
    startDelay.current = setTimeout(() => start.current(), WEBVIEW_ON_LOAD_END_DELAY);
  };

  const receive = ({ nativeEvent }: WebViewMessageEvent) => {
    try {
      const click = readChartClick(nativeEvent.data);
      if (click) onChartClick?.(click);
    } catch (error) {
      void ErrorReportingService.captureException(error);
    }
  };

  return (
    <WebView
      ref={page}
      source={SOURCE}
      title={title}
      testID="chart"
      onLoadEnd={scheduleStart}
      onError={onError}
      onMessage={receive}
      Loader={ChartLoader}
    />
  );
});

export function ChartLoader() {
  const styles = useStyles();
  return (
    <View style={styles.center}>
      <ActivityIndicator size="large" />
    </View>
  );
}
