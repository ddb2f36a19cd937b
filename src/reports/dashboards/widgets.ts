import type { ComponentType } from 'react';
import type { AnyWidget, WidgetOf } from '@/api/widgetModels';
import type { WidgetModel } from '@/model/reports/WidgetModel';
import type { WidgetProps } from './WidgetProps';
import { ChartWidget } from './widgets/chart/ChartWidget';
import { CountdownWidget } from './widgets/clocks/CountdownWidget';
import { WorldClockWidget } from './widgets/clocks/WorldClockWidget';
import { DividerWidget } from './widgets/content/DividerWidget';
import { FaqWidget } from './widgets/content/FaqWidget';
import { HeroWidget } from './widgets/content/HeroWidget';
import { KavroDocWidget } from './widgets/content/KavroDocWidget';
import { SimpleBannerWidget } from './widgets/content/SimpleBannerWidget';
import { ConferencingWidget } from './widgets/embed/ConferencingWidget';
import { EmbedWidget } from './widgets/embed/EmbedWidget';
import { ComparisonWidget } from './widgets/figures/ComparisonWidget';
import { ProgressWidget } from './widgets/figures/ProgressWidget';
import { SummaryCardWidget } from './widgets/figures/SummaryCardWidget';
import { FilterWidget } from './widgets/filter/FilterWidget';
import { GridViewWidget } from './widgets/list-view/GridViewWidget';

type ShownType = AnyWidget['widget_type'];

/** The component of each widget type; the compiler reports missing types. */
export const Widgets: { readonly [Type in ShownType]: ComponentType<WidgetProps<WidgetOf<Type>>> } = {
  'progress-widget': ProgressWidget,
  'comparison-widget': ComparisonWidget,
  'summary-card-widget': SummaryCardWidget,
  'chart-widget': ChartWidget,
  'list-view-widget': GridViewWidget,
  'filter-widget': FilterWidget,
  'countdown-widget': CountdownWidget,
  'world-clock-widget': WorldClockWidget,
  'heading-widget': KavroDocWidget,
  'text-block-widget': KavroDocWidget,
  'divider-widget': DividerWidget,
  'faq-widget': FaqWidget,
  'simple-banner-widget': SimpleBannerWidget,
  'hero-widget': HeroWidget,
  'google-meet-widget': ConferencingWidget,
  'zoom-widget': ConferencingWidget,
  'vimeo-widget': EmbedWidget,
  'youtube-widget': EmbedWidget,
  'google-docs-widget': EmbedWidget,
  'google-sheets-widget': EmbedWidget,
  'google-slides-widget': EmbedWidget,
  'facebook-widget': EmbedWidget,
  'linkedin-widget': EmbedWidget,
  'twitter-widget': EmbedWidget,
  'figma-widget': EmbedWidget,
  'invision-widget': EmbedWidget,
  'custom-html-widget': EmbedWidget,
  'webpage-widget': EmbedWidget,
};

type AnyWidgetProps = Omit<WidgetProps<AnyWidget>, 'widget'> & { widget: WidgetModel };

/**
 * The component that renders a widget from `dashboardStore`, which keeps widgets loosely typed. The casts are
 * safe: `widgetsValidation` only accepts widgets that match the model of their type.
 */
export function getWidgetComponent({ widget_type: type }: WidgetModel) {
  return Widgets[type as ShownType] as ComponentType<AnyWidgetProps> | undefined;
}
