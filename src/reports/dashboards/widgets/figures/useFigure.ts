import * as v from 'valibot';
import type { WidgetOf } from '@/api/widgetModels';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FUNCTION_TYPE } from '@/model/reports/WidgetTypes';
import { hasTable } from '@/stores/hasTable';
import { useGetWidgetValue } from '../../useGetWidgetValue';
import { useNavigateDrillIn } from '../../useNavigateDrillIn';
import { getNestedFieldStructure } from './formatFigure';
import { convertTimeFrameToFilter } from './timeFrames';

type FigureWidget = WidgetOf<'progress-widget' | 'comparison-widget' | 'summary-card-widget'>;

const numeric = v.pipe(
  v.string(),
  v.check((text) => text.trim() !== '' && Number.isFinite(Number(text))),
);
/** Null when there is nothing to calculate, for example an average without records. */
const figure = v.optional(v.nullable(v.union([v.number(), numeric])), null);
const FigureModel = v.union([
  // Whatever comes with it means nothing.
  v.pipe(
    v.object({ invalid: v.literal(true) }),
    v.transform(({ invalid }) => ({ invalid, current_value: null, previous_value: null })),
  ),
  v.object({
    invalid: v.fallback(v.literal(false), false),
    current_value: figure,
    previous_value: figure,
  }),
]);

/** The calculated number of a widget, the field that describes it, and the records behind it. */
export function useFigure(widget: FigureWidget, fieldStructure: FieldModel | undefined, canAsk = true) {
  const field = hasTable(widget.params.application) ? getNestedFieldStructure(fieldStructure) : undefined;
  const { value, isOutdated, hasFailed, retry } = useGetWidgetValue(
    widget,
    FigureModel,
    canAsk && Boolean(field),
  );
  const { handleDrillIn } = useNavigateDrillIn(widget);
  const { function_type: functionType, time_frame: timeFrame } = widget.params;
  return {
    value,
    isOutdated,
    hasFailed,
    retry,
    /** The number is written like this field's values. A count of records has none of their units. */
    measuredField: functionType === FUNCTION_TYPE.count ? undefined : field,
    isInvalid: canAsk && (!field || value?.invalid === true),
    openRecords: () => handleDrillIn(timeFrame && { filter: convertTimeFrameToFilter(timeFrame) }),
  };
}

export type Figure = ReturnType<typeof useFigure>;
