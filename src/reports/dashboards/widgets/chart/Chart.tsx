import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { WidgetFilter } from '@/model/reports/widgetFilter';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { WebView } from '@/platform/WebView';
import type { WebViewHandle, WebViewMessageEvent } from '@/platform/WebView.types';
import { useStores } from '@/stores/useStores';
import { LoadingSpinner } from '@/ui/feedback/LoadingSpinner';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { makeStyles } from '@/ui/theme/makeStyles';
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

/** While a window is being resized. */
const RESIZE_PAUSE = 500;

const useStyles = makeStyles(() => ({
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));

/** The chart itself, drawn by the platform's chart page. */
export const Chart = observer(function Chart({ chartData, params, ...rest }: Props) {
  const width = useDebounce(useWindowDimensions().width, RESIZE_PAUSE);
  const { userPreferencesStore } = useStores();
  const [hasFailed, setHasFailed] = useState(false);
  if (!chartData?.series.length) return <InvalidChartData />;
  if (hasFailed) return <WidgetFailure onRetry={() => setHasFailed(false)} />;
  const message = createStartMessage(chartData, params, userPreferencesStore);
  // The page takes a single message, and draws for the size that it has then: anything else needs a new page.
  return (
    <ChartPage key={`${width} ${message}`} message={message} onError={() => setHasFailed(true)} {...rest} />
  );
});

type PageProps = Pick<Props, 'title' | 'onChartClick'> & { message: string; onError: () => void };

function ChartPage({ message, title, onChartClick, onError }: PageProps) {
  const page = useRef<WebViewHandle>(null);
  const startDelay = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(startDelay.current), []);

  const scheduleStart = () => {
    clearTimeout(startDelay.current);
    startDelay.current = setTimeout(() => page.current?.postMessage(message), WEBVIEW_ON_LOAD_END_DELAY);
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
}

export function ChartLoader() {
  const styles = useStyles();
  return (
    <View style={styles.center}>
      <LoadingSpinner size="large" />
    </View>
  );
}
