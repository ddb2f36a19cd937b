import { observer } from 'mobx-react-lite';
import type { Comparisons } from '@/model/reports/Comparisons';
import type { FilterWidgetChoice } from '@/model/reports/filterWidgets';
import { useStores } from '@/stores/useStores';
import { useFieldStructure } from '../../useFieldStructure';
import { FieldMap } from './FieldMap';
import type { FilterPreset } from './FilterFieldProps';
import { findTiles, getTileComparison } from './tileComparison';

interface Props {
  widgetId: string;
  applicationId: string;
  preset: FilterPreset;
  /** Those of all tiles of the widget. */
  presets: readonly FilterPreset[];
}

/** Two presets may have the same field; its condition then belongs to the one with its comparison. */
function getChosenValue(slug: string, comparison: Comparisons, choice: FilterWidgetChoice | undefined) {
  const condition = choice?.conditions.find(({ field }) => field === slug);
  if (condition) return condition.comparison === comparison ? condition.value : null;
  return choice?.isCleared ? null : undefined;
}

/** One tile; nothing for fields that no longer exist or have an unsupported type. */
export const FilterWidgetField = observer(function FilterWidgetField({
  widgetId,
  applicationId,
  preset,
  presets,
}: Props) {
  const { dashboardStore } = useStores();
  const { field: slug } = preset;
  const field = useFieldStructure(applicationId, slug);
  const Field = field && FieldMap[field.field_type];
  if (!Field) return null;
  const comparison = getTileComparison(preset.comparison, field);
  return (
    <Field
      preset={preset}
      sharing={findTiles(presets, field, comparison)}
      fieldStructure={field}
      chosen={getChosenValue(slug, comparison, dashboardStore.filterChoices.get(widgetId))}
      onFilterUpdate={(value) => dashboardStore.chooseFilter(widgetId, { field: slug, comparison, value })}
    />
  );
});
