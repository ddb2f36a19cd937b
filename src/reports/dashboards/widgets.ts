import type { ComponentType } from 'react';
import type { AnyWidget, WidgetOf } from '@/api/widgetModels';
import type { WidgetModel } from '@/model/reports/WidgetModel';

type ShownType = AnyWidget['widget_type'];

/** The component of one widget type, with the parameters that its model in `widgetModels.ts` declares. */
export type WidgetComponent<Type extends ShownType> = ComponentType<{ widget: WidgetOf<Type> }>;

/** The register of widget components; the compiler reports missing types. */
export type WidgetComponents = { readonly [Type in ShownType]: WidgetComponent<Type> };

/**
 * The component that renders a widget from `dashboardStore`, which keeps widgets loosely typed. The casts are
 * safe: `widgetsValidation` only accepts widgets that match the model of their type.
 */
export function getWidgetComponent(components: WidgetComponents, { widget_type: type }: WidgetModel) {
  return components[type as ShownType] as ComponentType<{ widget: WidgetModel }>;
}
