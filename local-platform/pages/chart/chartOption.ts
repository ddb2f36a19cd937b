import type { EChartsOption, SeriesOption } from 'echarts';
import type { ChartMessage } from './ChartMessage.ts';

/** A part of a chart that can be pressed, with the position of its figure in the data. */
interface Part {
  value: unknown;
  category: number;
  series: number;
}

// The browser runs these functions too: the page has their source code. They can only refer to each other.

/** Translates a start message to the options of the charting library. */
export function createChartOption(message: ChartMessage): EChartsOption {
  const { chartData, selectedChart: kind } = message;
  const formats = createFormats(message);
  const create = /pie|donut/.test(kind)
    ? createPie
    : /scatter|bubble/.test(kind)
      ? createPoints
      : kind === 'heatmap'
        ? createHeatmap
        : createColumnsOrLines;
  return {
    animation: false,
    textStyle: { fontFamily: getComputedStyle(document.body).fontFamily, color: '#5F6B78' },
    grid: { left: 8, right: 16, top: 24, bottom: 8, outerBoundsMode: 'same', outerBoundsContain: 'all' },
    tooltip: {
      // As HTML, the names that members enter could run scripts.
      renderMode: 'richText',
      confine: true,
      formatter: (params) => {
        const [part] = [params].flat();
        const { category, series } = (part?.data ?? {}) as Part;
        const isPoint = /scatter|bubble/.test(kind);
        const shown = isPoint ? chartData.series : [chartData.series[series]];
        const share = kind.startsWith('100-') ? part?.value : part?.percent;
        const addition = share === undefined ? '' : ` (${formats.percent(share)})`;
        const figures = shown.map(
          (item) => `${item?.name}: ${formats.figure(item?.data[category])}${addition}`,
        );
        return [chartData.categories[category], ...figures].join('\n');
      },
    },
    ...create(message, formats),
  };
}

export function createFormats({ userPreferences, advancedOptions }: ChartMessage) {
  const write = (options: Intl.NumberFormatOptions) => {
    const format = new Intl.NumberFormat(userPreferences.locale.value, options);
    return (value: unknown) => (typeof value === 'number' ? format.format(value) : '-');
  };
  const title = (label?: { value: string; checked: boolean }) => (label?.checked ? label.value : undefined);
  return {
    figure: write({ maximumFractionDigits: 2 }),
    short: write({ notation: 'compact', maximumFractionDigits: 1 }),
    percent: write({ style: 'unit', unit: 'percent', maximumFractionDigits: 0 }),
    valueTitle: title(advancedOptions?.value_axis_label),
    otherTitle: title(advancedOptions?.y_axis_label),
    hasLabels: advancedOptions?.show_data_labels ?? false,
  };
}

function createAxis(name: string | undefined, isUpright: boolean) {
  return {
    name,
    nameLocation: 'middle' as const,
    nameGap: isUpright ? 44 : 28,
    nameTextStyle: { fontWeight: 600 as const },
    axisTick: { show: false },
    axisLabel: { hideOverlap: true },
    splitLine: { lineStyle: { color: '#E9EEF2' } },
  };
}

/** The width of the labels beside a chart. */
function getSideWidth() {
  return Math.max(92, innerWidth / 4);
}

/**
 * Labels below the chart wrap to three lines or so; where there is no room for that, some are left out.
 *
 * @param margin the width that the chart leaves for what is beside it
 */
function createCategoryAxis(name: string | undefined, data: string[], isUpright: boolean, margin = 64) {
  const room = (innerWidth - margin) / data.length - 10;
  const longest = Math.floor(room / 7) * 3;
  const wrapped = {
    interval: 0,
    width: room,
    overflow: 'break' as const,
    lineHeight: 14,
    formatter: (label: string) => (label.length > longest ? `${label.slice(0, longest - 1)}…` : label),
  };
  const truncated = { width: isUpright ? getSideWidth() : 92, overflow: 'truncate' as const };
  return {
    ...createAxis(name, isUpright),
    type: 'category' as const,
    data,
    nameGap: isUpright ? getSideWidth() + 12 : 40,
    axisLabel: { hideOverlap: true, ...(isUpright || room < 42 ? truncated : wrapped) },
  };
}

export function createColumnsOrLines(
  { chartData, selectedChart: kind, benchmarkLines, advancedOptions }: ChartMessage,
  { short, percent, valueTitle, otherTitle, hasLabels }: ReturnType<typeof createFormats>,
): EChartsOption {
  const { series, categories, colors, groupColors } = chartData;
  const isLying = kind.endsWith('bar');
  const isLine = /line|area/.test(kind);
  const isStacked = kind.includes('stacked');
  const isShare = kind.startsWith('100-');
  const sums = categories.map((_, index) => series.reduce((sum, { data }) => sum + (data[index] ?? 0), 0));
  const shareOf = (value: number | null | undefined, category: number) =>
    sums[category] ? (100 * (value ?? 0)) / sums[category] : null;

  // The value is what the author has typed.
  const benchmarks = benchmarkLines
    .filter(({ value, checked }) => checked && value.trim() && Number.isFinite(Number(value)))
    .map(({ value, color }) => ({ value: Number(value), color }));
  const marks = benchmarks.map(({ value, color }) => ({
    [isLying ? 'xAxis' : 'yAxis']: value,
    lineStyle: { color, type: 'dashed' as const, width: 2 },
  }));
  const markLine = { silent: true, symbol: 'none', label: { show: false }, data: marks };

  const categoryAxis = {
    ...createCategoryAxis(otherTitle, categories, isLying, valueTitle ? 92 : 64),
    inverse: isLying,
    boundaryGap: !isLine,
  };
  // Benchmarks are no data, so the axis would end below them.
  const widen = (pick: (...values: number[]) => number, end: number) => {
    const furthest = pick(end, ...benchmarks.map(({ value }) => value));
    return furthest === end ? null : furthest;
  };
  const axis = createAxis(valueTitle, !isLying);
  const valueAxis = {
    ...axis,
    type: 'value' as const,
    // No "0.5 records".
    minInterval: series.every(({ data }) => data.every((value) => Number.isInteger(value ?? 0))) ? 1 : 0,
    axisLabel: { ...axis.axisLabel, formatter: isShare ? percent : short },
    min: isShare ? undefined : ({ min }: { min: number }) => widen(Math.min, min) as number,
    max: isShare ? 100 : ({ max }: { max: number }) => widen(Math.max, max) as number,
  };

  return {
    xAxis: isLying ? valueAxis : categoryAxis,
    yAxis: isLying ? categoryAxis : valueAxis,
    series: series.map(({ name, data }, index): SeriesOption => {
      const color = colors[index];
      const parts = data.map((value, category) => ({
        value: isShare ? shareOf(value, category) : value,
        category,
        series: index,
        itemStyle: series.length === 1 && !isLine ? { color: groupColors[category] } : undefined,
      }));
      const common = {
        name,
        data: parts as never[],
        color,
        stack: isStacked ? 'all' : undefined,
        markLine: index === 0 ? markLine : undefined,
        labelLayout: { hideOverlap: true },
        emphasis: { disabled: true },
      };
      const formatter = ({ value }: { value?: unknown }) => {
        if (isStacked && !value) return '';
        return isShare ? percent(value) : short(value);
      };
      if (!isLine) {
        const position = isStacked ? 'inside' : isLying ? 'right' : 'top';
        return {
          ...common,
          type: 'bar',
          barMaxWidth: 56,
          itemStyle: { borderRadius: isStacked ? 0 : 3 },
          label: { show: hasLabels, position, formatter },
        };
      }
      const hasDots = advancedOptions?.show_dots ?? false;
      return {
        ...common,
        type: 'line',
        lineStyle: { color, width: 2.5 },
        areaStyle: kind.includes('area') ? { color, opacity: 0.35 } : undefined,
        symbol: 'circle',
        symbolSize: 8,
        // The transparent border makes the dot large enough for a finger.
        itemStyle: { color: hasDots ? color : 'transparent', borderColor: 'transparent', borderWidth: 18 },
        label: {
          show: hasLabels,
          // The area of a stacked series is below its line.
          position: isStacked ? 'bottom' : 'top',
          distance: -6,
          minMargin: 4,
          color: '#5F6B78',
          formatter,
        },
      };
    }),
  };
}

/** Shares of a whole, which only positive figures can be. */
function createPie(
  { chartData, selectedChart: kind }: ChartMessage,
  { percent, hasLabels }: ReturnType<typeof createFormats>,
): EChartsOption {
  const { series, categories, groupColors } = chartData;
  const parts = categories.map((name, category) => ({
    name,
    value: series[0]?.data[category] ?? 0,
    category,
    series: 0,
    itemStyle: { color: groupColors[category], borderColor: '#FFFFFF', borderWidth: 2 },
  }));
  return {
    series: {
      type: 'pie',
      radius: [kind === 'donut' ? '52%' : 0, '92%'],
      data: parts.filter(({ value }) => value > 0),
      label: {
        show: hasLabels,
        position: 'inside',
        fontWeight: 600,
        // A label is wider than a smaller slice.
        formatter: ({ percent: share = 0 }) => (share < 5 ? '' : percent(share)),
      },
    },
  };
}

/** A point for each category: the first value across, the second up; the area of a bubble is the third. */
function createPoints(
  { chartData, selectedChart: kind }: ChartMessage,
  { short, valueTitle, otherTitle, hasLabels }: ReturnType<typeof createFormats>,
): EChartsOption {
  const { series, categories, groupColors } = chartData;
  const [across, up = across, areas] = series.map(({ data }) => data);
  const largest = Math.max(...(areas ?? []).map((area) => area ?? 0));
  const sizeOf = (category: number) => {
    if (kind !== 'bubble' || !areas || largest <= 0) return 14;
    return 60 * Math.sqrt(Math.max(0, areas[category] ?? 0) / largest);
  };
  const points = categories.map((name, category) => ({
    name,
    value: [across?.[category], up?.[category]] as number[],
    category,
    series: 0,
    symbolSize: sizeOf(category),
    itemStyle: {
      color: groupColors[category],
      opacity: 0.8,
      borderColor: 'transparent',
      borderWidth: kind === 'bubble' ? 0 : 16,
    },
  }));
  const createValueAxis = (title: string | undefined, isUpright: boolean) => {
    const axis = createAxis(title, isUpright);
    return {
      ...axis,
      type: 'value' as const,
      scale: true,
      boundaryGap: ['12%', '12%'] as [string, string],
      axisLabel: { ...axis.axisLabel, formatter: short },
    };
  };
  return {
    xAxis: createValueAxis(valueTitle, false),
    yAxis: createValueAxis(otherTitle, true),
    series: {
      type: 'scatter',
      data: points.filter(({ value }) => value.every((figure) => typeof figure === 'number')),
      label: { show: hasLabels, position: 'top', formatter: ({ name }) => name },
      labelLayout: { hideOverlap: true },
    },
  };
}

function createHeatmap(
  { chartData }: ChartMessage,
  { short, valueTitle, otherTitle, hasLabels }: ReturnType<typeof createFormats>,
): EChartsOption {
  const { series, categories } = chartData;
  const cells = series.flatMap(({ data }, index) =>
    data.map((value, category) => ({
      value: [category, index, value] as number[],
      category,
      series: index,
    })),
  );
  const figures = series.flatMap(({ data }) => data).filter((value) => value !== null);
  const nameWidth = Math.min(getSideWidth(), 7 * Math.max(...series.map(({ name }) => name.length)));
  return {
    grid: { left: 8, right: 8, top: 8, bottom: 48, outerBoundsMode: 'same', outerBoundsContain: 'all' },
    xAxis: createCategoryAxis(valueTitle, categories, false, nameWidth + (otherTitle ? 48 : 24)),
    yAxis: createCategoryAxis(
      otherTitle,
      series.map(({ name }) => name),
      true,
    ),
    visualMap: {
      min: Math.min(0, ...figures),
      max: Math.max(1, ...figures),
      orient: 'horizontal',
      left: 'center',
      bottom: 0,
      itemHeight: 140,
      itemWidth: 12,
      text: [short(Math.max(...figures)), short(Math.min(0, ...figures))],
      inRange: { color: ['#EEF4FF', '#6EA6FF'] },
    },
    series: {
      type: 'heatmap',
      data: cells.filter(({ value }) => value[2] !== null),
      itemStyle: { borderColor: '#FFFFFF', borderWidth: 2, borderRadius: 4 },
      label: {
        show: hasLabels,
        color: '#2E3538',
        formatter: ({ value }) => short((value as number[])[2]),
      },
    },
  };
}

/** Defines `createChartOption` in the page. */
export const chartOptionScript = [
  createChartOption,
  createFormats,
  createAxis,
  getSideWidth,
  createCategoryAxis,
  createColumnsOrLines,
  createPie,
  createPoints,
  createHeatmap,
].join('\n');
