import type { WidgetOf } from '@/api/widgetModels';
import type { FieldModel } from '@/model/fields/FieldModel';

/** One tile of a filter widget, as its author has set it up. */
export type FilterPreset = NonNullable<WidgetOf<'filter-widget'>['params']['dynamic_presets']>[number];

export interface FilterFieldProps {
  preset: FilterPreset;
  /** The tiles that show the same choice, this one included. */
  sharing: readonly FilterPreset[];
  fieldStructure: FieldModel;
  /** What the member has chosen; undefined until then, while the preset's default is shown. */
  chosen: unknown;
  /** Receives the value of the condition. */
  onFilterUpdate: (value: unknown) => void;
}
