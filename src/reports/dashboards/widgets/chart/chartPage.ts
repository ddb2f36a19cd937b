import * as v from 'valibot';
import type { WidgetOf } from '@/api/widgetModels';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { FilterItemModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import type { WidgetFilter } from '@/model/reports/widgetFilter';
import { settings } from '@/platform/settings';
import type { UserPreferencesStore } from '@/stores/UserPreferencesStore';
import type { ChartData } from './ChartValueModel';

export type ChartParams = WidgetOf<'chart-widget'>['params'];

/** The platform's page that draws charts. */
export const SOURCE = { uri: settings.CHART_EMBED_WIDGET_URL };

/** The page is not ready for messages until some time after its load event. */
export const WEBVIEW_ON_LOAD_END_DELAY = 600;

type Preferences = Pick<UserPreferencesStore, 'selectedLanguage' | 'selectedLocale'>;

/** The only message to the page: what it draws, and how the member writes numbers and dates. */
export function createStartMessage(
  chartData: ChartData,
  { chart_type, benchmarks, advanced_options }: ChartParams,
  { selectedLanguage, selectedLocale }: Preferences,
): string {
  const timezone = UserTimezone.default().getUserTimezone();
  return JSON.stringify({
    chartData,
    selectedChart: chart_type,
    benchmarkLines: benchmarks?.values ?? [],
    userPreferences: {
      language: selectedLanguage,
      locale: selectedLocale,
      timezone: { value: timezone, label: timezone },
    },
    advancedOptions: advanced_options?.value,
  });
}

const condition = v.custom<FilterItemModel>((value) => typeof value === 'object' && value !== null);

const ClickModel = v.object({
  type: v.literal('chartClick'),
  data: v.optional(
    v.object({
      filter: v.nullish(v.looseObject({ operator: v.nullish(v.enum(Operator)), fields: v.array(condition) })),
    }),
    {},
  ),
});

/**
 * The filter of the records behind the pressed part of the chart; undefined for all other messages.
 *
 * @throws SyntaxError if the text is not JSON
 */
export function readChartClick(text: string): { filter?: WidgetFilter } | undefined {
  const { success, output } = v.safeParse(ClickModel, JSON.parse(text));
  return success ? { filter: output.data.filter ?? undefined } : undefined;
}
