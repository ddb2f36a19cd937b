import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { WidgetModel, WidgetParams, WidgetRegistryModel } from '@/model/reports/WidgetModel';
import { getIsTablet } from '@/platform/device';

/** How many widgets a dashboard renders at first. */
export const getInitialWidgetsCount = () => (getIsTablet() ? 12 : 8);
/** How many more widgets are rendered each time the member scrolls near the end. */
export const LOAD_MORE_WIDGETS_COUNT = 4;
/** The distance from the end, in points, at which more widgets are rendered. */
export const PADDING_TO_BOTTOM = 40;
/** The minimum time in milliseconds between two such steps. */
export const THROTTLE_DELAY = 500;

/** The widgets of the current dashboard tab. */
export class DashboardStore {
  widgets: WidgetModel[] = [];
  widgetsRegistry: WidgetRegistryModel = {};
  visibleWidgetsCount = getInitialWidgetsCount();
  /** Set when a widget's drill-in screen closes, so that the widget reloads its value. */
  widgetToUpdateAfterDrillIn: string | null = null;

  getWidgetById = computedFn((id: string) => this.widgets.find((widget) => widget.id === id));

  constructor() {
    makeAutoObservable(
      this,
      { widgets: observable.shallow, widgetsRegistry: observable.shallow, getWidgetById: false },
      { autoBind: true },
    );
  }

  /** In reading order; widgets without a position come last. */
  get orderedWidgets(): WidgetModel[] {
    return [...this.widgets].sort(
      (a, b) => comparePlaces(a.position_y, b.position_y) || comparePlaces(a.position_x, b.position_x),
    );
  }

  get visibleWidgets(): WidgetModel[] {
    return this.orderedWidgets.slice(0, this.visibleWidgetsCount);
  }

  setWidgets(widgets: WidgetModel[]) {
    this.widgets = widgets;
  }

  setWidgetsRegistry(registry: WidgetRegistryModel) {
    this.widgetsRegistry = registry;
  }

  updateWidgetsFilters(ids: string[], filter: WidgetParams['filter']) {
    this.widgets = this.widgets.map((widget) =>
      ids.includes(widget.id) ? { ...widget, params: { ...widget.params, filter } } : widget,
    );
  }

  updateWidgetParams(id: string, params: WidgetParams) {
    this.widgets = this.widgets.map((widget) => (widget.id === id ? { ...widget, params } : widget));
  }

  setWidgetToUpdateAfterDrillIn(id: string | null) {
    this.widgetToUpdateAfterDrillIn = id;
  }

  clearDashboardView() {
    this.widgets = [];
    this.visibleWidgetsCount = getInitialWidgetsCount();
    this.widgetToUpdateAfterDrillIn = null;
  }

  loadMoreWidgets(count: number) {
    if (this.visibleWidgetsCount < this.widgets.length) this.visibleWidgetsCount = count;
  }

  forgetWorkspace() {
    this.clearDashboardView();
  }
}

function comparePlaces(a: number | null | undefined, b: number | null | undefined): number {
  if (a === b) return 0;
  return (a ?? Infinity) < (b ?? Infinity) ? -1 : 1;
}
