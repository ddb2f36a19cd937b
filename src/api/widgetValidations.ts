import * as v from 'valibot';
import type { WidgetModel, WidgetRegistryModel } from '@/model/reports/WidgetModel';
import { WIDGET_TYPE } from '@/model/reports/WidgetTypes';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createValidations } from './payloadValidation';
import { WidgetModels } from './widgetModels';

const widgetValidations = createValidations(WidgetModels, DataValidationScope.Widget);
const shownTypes = new Set<unknown>(WidgetModels.options.map((model) => model.entries.widget_type.literal));

/** Returns the valid widgets of the supported types. Unsupported types are skipped without a report. */
export function widgetsValidation(widgets: unknown): WidgetModel[] {
  if (!Array.isArray(widgets)) throw new TypeError('Expected widgets from the server');
  const shown = widgets.filter((widget) => shownTypes.has(widget?.widget_type));
  return widgetValidations.modelArray(shown).right as unknown as WidgetModel[];
}

const RegistryEntry = v.looseObject({
  label: v.string(),
  size: v.looseObject({
    default_height: v.number(),
    default_width: v.number(),
    min_height: v.number(),
    min_width: v.number(),
    max_height: v.nullable(v.number()),
    max_width: v.nullable(v.number()),
  }),
  description: v.string(),
  resizable: v.boolean(),
  fullscreen: v.boolean(),
  description_enabled: v.boolean(),
  widget_type: v.string(),
  categories: v.array(v.string()),
});

const Registry = v.object(
  Object.fromEntries(Object.values(WIDGET_TYPE).map((type) => [type, RegistryEntry])),
);
const registryValidations = createValidations(Registry, DataValidationScope.WidgetRegistry);

/** Returns the entries of the supported types; a single invalid or missing entry empties the whole registry. */
export function widgetRegistryValidation(registry: unknown): WidgetRegistryModel {
  return registryValidations.single(registry) ? v.parse(Registry, registry) : {};
}
