import { makeAutoObservable, observable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { type FilterWidgetChoice, getConnectedFilters } from '@/model/reports/filterWidgets';
import type { WidgetModel, WidgetParams, WidgetRegistryModel } from '@/model/reports/WidgetModel';
import { getIsTablet } from '@/platform/device';
import { isEqual, upsertArray } from '@/utils/lists';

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
  /** The filter of connected widgets is the one that the filter widgets give them. */
  widgets: WidgetModel[] = [];
  /** What the member has chosen in the filter widgets, by their ids. */
  filterChoices = observable.map<string, FilterWidgetChoice>(undefined, { deep: false });
  /** The filters as they were loaded, by the widgets' ids. */
  private savedFilters: ReadonlyMap<string, WidgetParams['filter']> = new Map();
  widgetsRegistry: WidgetRegistryModel = {};
  visibleWidgetsCount = getInitialWidgetsCount();
  /** Set when a widget's drill-in screen closes, so that the widget reloads its value. */
  widgetToUpdateAfterDrillIn: string | null = null;
  /** How many records this member has created, changed or deleted: the figures of a dashboard depend on them. */
  savedRecordsCount = 0;

  getWidgetById = computedFn((id: string) => this.widgets.find((widget) => widget.id === id));

  constructor() {
    makeAutoObservable<this, 'savedFilters' | 'findUnchanged'>(
      this,
      {
        widgets: observable.shallow,
        widgetsRegistry: observable.shallow,
        getWidgetById: false,
        savedFilters: false,
        findUnchanged: false,
      },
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

  /**
   * Replaces the widgets. Filter widgets that were there before keep what the member has chosen in them, and widgets
   * that have not changed stay the same objects, so that they do not reload.
   */
  setWidgets(widgets: WidgetModel[]) {
    const merged = widgets.map((widget) => this.findUnchanged(widget) ?? widget);
    this.savedFilters = new Map(widgets.map(({ id, params }) => [id, params.filter]));
    this.widgets = merged;
    for (const id of this.filterChoices.keys()) {
      if (!this.savedFilters.has(id)) this.filterChoices.delete(id);
    }
    this.updateConnectedWidgets();
  }

  private findUnchanged(loaded: WidgetModel): WidgetModel | undefined {
    const current = this.getWidgetById(loaded.id);
    if (!current) return undefined;
    const saved = { ...current, params: { ...current.params, filter: this.savedFilters.get(current.id) } };
    return isEqual(saved, loaded) ? current : undefined;
  }

  setWidgetsRegistry(registry: WidgetRegistryModel) {
    this.widgetsRegistry = registry;
  }

  updateWidgetsFilters(ids: string[], filter: WidgetParams['filter']) {
    this.widgets = this.widgets.map((widget) =>
      ids.includes(widget.id) ? { ...widget, params: { ...widget.params, filter } } : widget,
    );
  }

  /** Applies a member's choice in a filter widget; it replaces the previous choice for that field. */
  chooseFilter(filterWidgetId: string, condition: FilterConditionModel) {
    const { isCleared = false, conditions = [] } = this.filterChoices.get(filterWidgetId) ?? {};
    const changed = upsertArray(conditions, condition, 'field');
    this.filterChoices.set(filterWidgetId, { isCleared, conditions: changed });
    this.updateConnectedWidgets();
  }

  /** Forgets the choices that no tile of the filter widget shows any more: nobody could see or change them. */
  keepFilterChoices(filterWidgetId: string, hasTile: (condition: FilterConditionModel) => boolean) {
    const choice = this.filterChoices.get(filterWidgetId);
    if (!choice || choice.conditions.every(hasTile)) return;
    this.filterChoices.set(filterWidgetId, { ...choice, conditions: choice.conditions.filter(hasTile) });
    this.updateConnectedWidgets();
  }

  clearFilter(filterWidgetId: string) {
    this.filterChoices.set(filterWidgetId, { isCleared: true, conditions: [] });
    this.updateConnectedWidgets();
  }

  /**
   * Gives each widget the filter of the filter widgets that are connected to it, else its own. A widget reloads when its
   * parameters are a new object, so those with the same filter keep theirs.
   */
  private updateConnectedWidgets() {
    const connected = getConnectedFilters(this.widgets, this.filterChoices);
    for (const { id, params } of this.widgets) {
      const filter = connected.has(id) ? connected.get(id) : this.savedFilters.get(id);
      if (!isEqual(params.filter, filter)) this.updateWidgetsFilters([id], filter);
    }
  }

  updateWidgetParams(id: string, params: WidgetParams) {
    this.widgets = this.widgets.map((widget) => (widget.id === id ? { ...widget, params } : widget));
  }

  setWidgetToUpdateAfterDrillIn(id: string | null) {
    this.widgetToUpdateAfterDrillIn = id;
  }

  countSavedRecord() {
    this.savedRecordsCount += 1;
  }

  clearDashboardView() {
    this.setWidgets([]);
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
