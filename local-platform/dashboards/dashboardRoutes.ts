/*
 * Answers the dashboard requests: lists, changes and copies of the widgets of a report, and the
 * numbers that widgets show. Reports and widgets are looked up with `reportOf` and `widgetOf`
 * before their stored data is used. Reads come from the `widgets` collection, grouped by report,
 * and changes go back through its `update` and `put`. Numbers are not stored with the widget; they
 * are calculated for each request from the parameters that it sends.
 */
import { reportOf, widgetOf } from '../access/requestedEntities.ts';
import { newId, replaceIds } from '../data/ids.ts';
import type { JsonObject } from '../data/types.ts';
import { withKnownChoices } from '../fields/fieldInSettings.ts';
import type { Router } from '../server/Router.ts';
import { chartData } from './chartData.ts';
import { withPageAddresses } from './pageAddresses.ts';
import { widgetRegistry } from './widgetRegistry.ts';
import { widgetFigure } from './widgetValue.ts';

export function addDashboardRoutes(router: Router) {
  router.get('dashboard/widget-registry/', (request) => request.user && widgetRegistry());

  router.get('dashboard/widgets/', (request) => {
    const { id } = reportOf(request, request.query.get('report'));
    const tab = request.query.get('tab');
    const widgets = request.data.widgets.group(id).filter((widget) => !tab || widget.tab === tab);
    return withPageAddresses(widgets, request.platform.pagesOrigin());
  });

  router.patch('dashboard/widgets/:widget/', (request) => {
    const { id, params } = widgetOf(request);
    // A change that does not name an application is checked against the one that the stored widget
    // has.
    const { application = params.application } = (request.values.params ?? {}) as JsonObject;
    const table = request.data.applications.get(String(application));
    return request.data.widgets.update(id, withKnownChoices(request.data, request.values, table));
  });

  router.post('dashboard/get-widget-value/', (request) => {
    const params = (request.values.widget_params ?? {}) as { [key: string]: unknown };
    return request.values.widget_type === 'chart-widget'
      ? chartData(request, params)
      : widgetFigure(request, params);
  });

  router.post('dashboard/duplicate-widgets/', (request) => {
    const source = reportOf(request, request.values.old_report);
    const target = reportOf(request, request.values.new_report);
    const tabs = (request.values.tabs_ids_mapping ?? {}) as { [tab: string]: string };
    // The list is a copy of the group, so copies put into the same report do not lengthen the loop
    // below.
    const widgets = request.data.widgets.group(source.id);
    // Filters name the widgets that they drive.
    const ids = new Map(widgets.map(({ id }) => [id, newId()]));
    // A tab that the mapping lacks is kept: with `{ a: 'x' }`, a widget on `a` goes to `x` and one
    // on `b` stays on `b`.
    return widgets.map((widget) =>
      request.data.widgets.put({
        ...replaceIds(widget, ids),
        report: target.id,
        tab: tabs[widget.tab] ?? widget.tab,
      }),
    );
  });
}
