/*
 * Stores widgets for one report and gives each the next position down the page. A widget has to be
 * added before it can be connected, because connect works with the ids that add returns. The
 * function recordsOf stands apart from the class and prepares the part of the params that names an
 * application and its drill-in list.
 */
import { newId } from '../../data/ids.ts';
import type { PlatformData } from '../../data/PlatformData.ts';
import type { Application, JsonObject, Report } from '../../data/types.ts';

/** Adds widgets to a dashboard, from top to bottom. */
export class DashboardBuilder {
  readonly #data: PlatformData;
  readonly #report: Report;
  /**
   * One counter for the whole builder, whatever the tab, so positions keep rising from one tab to
   * the next.
   */
  #row = 0;

  constructor(data: PlatformData, report: Report) {
    this.#data = data;
    this.#report = report;
  }

  /** Returns the widget's id. */
  add(tab: string, widget_type: string, name: string, params: JsonObject, rest: JsonObject = {}): string {
    const id = newId();
    this.#data.widgets.put({
      id,
      report: this.#report.id,
      tab,
      widget_type,
      name,
      params,
      position_x: 0,
      position_y: this.#row++,
      width: 6,
      height: 4,
      show_name: true,
      show_description: false,
      description_doc: {},
      ...rest,
    });
    return id;
  }

  /** Lets a filter widget narrow others. */
  connect(filterWidget: string, widgets: string[]) {
    // The present params are copied so that the filter's presets stay beside the new list. A
    // second call replaces the earlier list of connected widgets instead of extending it.
    const params = this.#data.widgets.get(filterWidget)?.params as JsonObject;
    this.#data.widgets.update(filterWidget, { params: { ...params, connected_widgets: widgets } });
  }
}

/** What the widgets that show or measure records have in common. */
export function recordsOf(application: Application, visible_fields: string[]) {
  return {
    application: application.id,
    solution: application.solution,
    drill_in: {
      filter_window: { opened: false, new_filters: { operator: 'and', conditions: [] } },
      spotlight_window: { spotlights: [] },
      fields_window: { fixed_fields_count: 1, columns_width: {}, collapsed: [], visible_fields },
    },
  };
}
