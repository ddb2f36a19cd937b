import { pageFrame } from '../pageFrame.ts';
import { chartOptionScript } from './chartOption.ts';

/** Draws the chart of a dashboard widget from a start message, and sends a message when a part of it is pressed. */
export function chartPage() {
  return pageFrame(
    'Chart',
    `<div id="chart" role="img"></div><style>${styles}</style><script src="echarts.min.js"></script>`,
    chartOptionScript + script,
  );
}

/** Widgets have a white background in the dark theme too. */
const styles = `
  :root { color-scheme: light; }
  html, body, #chart { height: 100%; background: #fff; overflow: hidden; }
`;

const script = String.raw`
const element = document.getElementById('chart');
const chart = echarts.init(element, null, { renderer: 'svg' });
let appOrigin = '*';
let chartData;

function post(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, appOrigin);
}

function describe({ series, categories }) {
  const figures = series.map(({ name, data }) => name + ': ' + categories.map((category, index) => category + ' ' + (data[index] ?? '-')).join(', '));
  return figures.join('; ');
}

// Android's web view dispatches messages on the document, all others on the window.
for (const target of [window, document]) target.addEventListener('message', (event) => {
  if (typeof event.data !== 'string') return;
  let message;
  try { message = JSON.parse(event.data); } catch { return; }
  if (!message?.chartData?.series) return;
  if (event.origin && event.origin !== 'null') appOrigin = event.origin;
  chartData = message.chartData;
  chart.setOption(createChartOption(message), true);
  element.setAttribute('aria-label', describe(chartData));
});
window.addEventListener('resize', () => chart.resize());

/** The records behind a part match the filters of its category and of its series. */
chart.on('click', ({ componentType, data }) => {
  if (componentType !== 'series' || !data) return;
  const filters = [chartData.groupFilters[data.category], chartData.series[data.series].filter].filter(Boolean);
  const fields = filters.flatMap((filter) => filter.fields);
  post({ type: 'chartClick', data: fields.length ? { filter: { operator: 'and', fields } } : {} });
});
`;
