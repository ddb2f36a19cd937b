import { pageFrame } from './pageFrame.ts';

/** Renders the chart of a dashboard widget from a start message, and sends a message when a part of it is pressed. */
export function chartPage() {
  return pageFrame('Chart', `<div id="chart"></div><style>${styles}</style>`, script);
}

const styles = `
  html, body, #chart { height: 100%; background: transparent; overflow: hidden; }
  svg { display: block; width: 100%; height: 100%; }
  text { font: 11px system-ui, sans-serif; fill: #717b85; }
  [data-group] { cursor: pointer; }
  [data-group]:hover { opacity: 0.8; }
`;

const script = String.raw`
const chart = document.getElementById('chart');
let appOrigin = '*';
let held;

function post(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, appOrigin);
}

const escape = (text) => String(text).replace(/[&<>"]/g, (sign) => '&#' + sign.charCodeAt(0) + ';');
const shorten = (text, length) => (text.length > length ? text.slice(0, length - 1) + '…' : text);
const group = (index, label, shape) => '<g data-group="' + index + '"><title>' + escape(label) + '</title>' + shape + '</g>';

function slices({ series, categories, groupColors }, isDonut, width, height) {
  const values = series[0].data;
  const total = values.reduce((sum, value) => sum + value, 0) || 1;
  const radius = Math.min(width, height) / 2 - 12;
  let angle = -Math.PI / 2;
  const point = (at, distance) => (width / 2 + Math.cos(at) * distance).toFixed(1) + ' ' + (height / 2 + Math.sin(at) * distance).toFixed(1);
  return values.map((value, index) => {
    const end = angle + Math.min(value / total, 0.9999) * 2 * Math.PI;
    const large = end - angle > Math.PI ? 1 : 0;
    const inner = isDonut ? radius * 0.6 : 0;
    const path = 'M' + point(angle, radius) + 'A' + radius + ' ' + radius + ' 0 ' + large + ' 1 ' + point(end, radius) + 'L' + point(end, inner) + 'A' + inner + ' ' + inner + ' 0 ' + large + ' 0 ' + point(angle, inner) + 'Z';
    angle = end;
    return group(index, categories[index] + ': ' + value, '<path d="' + path + '" fill="' + groupColors[index] + '" stroke="#fff"/>');
  }).join('');
}

function columns({ series, categories, colors, groupColors }, isLine, isStacked, width, height) {
  const left = 50, bottom = 28, top = 14;
  const sums = categories.map((_, index) => series.reduce((sum, item) => sum + item.data[index], 0));
  const powerOfTen = (value) => 10 ** Math.floor(Math.log10(value));
  const greatest = Math.max(1, ...(isStacked ? sums : series.flatMap((item) => item.data)));
  const highest = [1, 2, 4, 8, 10].map((part) => part * powerOfTen(greatest)).find((value) => value >= greatest);
  const step = (width - left - 8) / Math.max(1, categories.length);
  const y = (value) => top + (height - top - bottom) * (1 - value / highest);
  const grid = [0, 0.25, 0.5, 0.75, 1].map((part) => {
    const value = highest * part;
    return '<line x1="' + left + '" x2="' + width + '" y1="' + y(value) + '" y2="' + y(value) + '" stroke="#88929b" stroke-opacity=".25"/><text x="' + (left - 6) + '" y="' + (y(value) + 4) + '" text-anchor="end">' + (value >= 1000 ? Math.round(value / 100) / 10 + 'k' : Math.round(value * 10) / 10) + '</text>';
  }).join('');
  const labels = categories.map((label, index) => '<text text-anchor="middle" x="' + (left + step * (index + 0.5)) + '" y="' + (height - 10) + '">' + escape(shorten(String(label), Math.max(3, Math.floor(step / 6.5)))) + '</text>').join('');
  const shapes = series.map((item, number) => {
    const color = (index) => (series.length === 1 && !isLine ? groupColors[index] : colors[number]);
    const middle = (index) => left + step * (index + 0.5);
    const line = isLine ? '<polyline fill="none" stroke-width="2.5" stroke="' + colors[number] + '" points="' + item.data.map((value, index) => middle(index) + ',' + y(value)).join(' ') + '"/>' : '';
    return line + item.data.map((value, index) => {
      const label = item.name + ', ' + categories[index] + ': ' + value;
      if (isLine) return group(index, label, '<circle r="5" cx="' + middle(index) + '" cy="' + y(value) + '" fill="' + colors[number] + '"/>');
      const below = isStacked ? series.slice(0, number).reduce((sum, other) => sum + other.data[index], 0) : 0;
      const thickness = (step * 0.7) / (isStacked ? 1 : series.length);
      const x = left + step * index + step * 0.15 + (isStacked ? 0 : thickness * number);
      return group(index, label, '<rect rx="3" x="' + x + '" width="' + Math.max(1, thickness - 2) + '" y="' + y(below + value) + '" height="' + Math.max(0, y(below) - y(below + value)) + '" fill="' + color(index) + '"/>');
    }).join('');
  }).join('');
  return grid + labels + shapes;
}

function draw() {
  if (!held?.chartData?.series?.length) return;
  const { selectedChart: kind } = held;
  const { colors = [], groupColors = [] } = held.chartData;
  // Escape the colours: they are entered by members.
  const chartData = { ...held.chartData, colors: colors.map(escape), groupColors: groupColors.map(escape) };
  const [width, height] = [innerWidth, innerHeight];
  const isRound = kind === 'pie' || kind === 'donut';
  const isLine = /line|area|scatter|bubble/.test(kind);
  const body = isRound ? slices(chartData, kind === 'donut', width, height) : columns(chartData, isLine, /stacked/.test(kind), width, height);
  chart.innerHTML = '<svg viewBox="0 0 ' + width + ' ' + height + '" role="img">' + body + '</svg>';
}

window.addEventListener('message', (event) => {
  if (typeof event.data !== 'string') return;
  try { held = JSON.parse(event.data); } catch { return; }
  if (event.origin && event.origin !== 'null') appOrigin = event.origin;
  draw();
});
window.addEventListener('resize', draw);
chart.addEventListener('click', (event) => {
  const part = event.target.closest('[data-group]');
  const filter = part && held.chartData.groupFilters?.[part.dataset.group];
  if (part) post({ type: 'chartClick', data: filter ? { filter } : {} });
});
`;
