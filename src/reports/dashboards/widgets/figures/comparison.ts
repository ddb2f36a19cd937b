import type { Translate } from '@/i18n/i18n';
import { FUNCTION_TYPE } from '@/model/reports/WidgetTypes';
import { type FigureValue, roundToPrecision } from './formatFigure';
import { ROLLING_WINDOW, ROLLING_WINDOW_PERIOD, type TimeFrame } from './timeFrames';

const GREEN_COLOR = '#3EAC40';
const RED_COLOR = '#FF5757';

const unknownWithoutRecords: readonly unknown[] = [FUNCTION_TYPE.avg, FUNCTION_TYPE.min, FUNCTION_TYPE.max];

/** Without records, a sum is 0, but an average is unknown: it has neither risen nor fallen. */
export function canCompare(functionType: unknown, ...figures: (FigureValue | null)[]): boolean {
  return !unknownWithoutRecords.includes(functionType) || !figures.includes(null);
}

export function getDifference(current: FigureValue, previous: FigureValue) {
  const [now, before] = [Number(current), Number(previous)];
  const difference = now - before;
  return { difference, percentageDifference: getPercentage(now || 0, before || 0) };
}

/** The change in percent, without a sign. */
function getPercentage(now: number, before: number) {
  if (now === before) return 0;
  if (now === 0 || before === 0) return 100;
  return Math.abs(roundToPrecision((Math.abs(now - before) / before) * 100, 2));
}

export function getDifferenceColor(difference: number): string | undefined {
  if (difference === 0) return undefined;
  return difference > 0 ? GREEN_COLOR : RED_COLOR;
}

/** Names the period that the figure is compared with. */
export function getComparisonDescription(
  { time_frame: timeFrame }: { time_frame?: TimeFrame },
  difference: number,
  t: Translate,
): string {
  const { period = '', window } = timeFrame ?? {};
  const count = ROLLING_WINDOW_PERIOD[period];
  if (count === undefined) return '';
  const isSame = difference === 0;
  if (window === ROLLING_WINDOW) {
    const key = isSame ? 'no-change-for-last' : 'for-prior-days';
    return t(`dashboard.widgets.comparison.${key}`, { count });
  }
  return t(`dashboard.widgets.comparison.${isSame ? 'no-change' : 'for-prior'}.${period}`);
}
