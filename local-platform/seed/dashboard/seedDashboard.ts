/*
 * Creates the dashboard report with three tabs and a footer, then lets one function per tab fill
 * in the widgets. All three functions receive the same DashboardBuilder, which ties their widgets
 * to this report and keeps one running position. The tab ids link the two halves: they are stored
 * in the report and passed on to the functions.
 */
import { newId } from '../../data/ids.ts';
import type { Application } from '../../data/types.ts';
import type { SolutionBuilder } from '../SolutionBuilder.ts';
import { addCharts } from './charts.ts';
import { DashboardBuilder } from './DashboardBuilder.ts';
import { addOverview } from './overview.ts';
import { addTeamPage } from './teamPage.ts';

/** Footers centre the texts that have an alignment. */
const footerLine = (text: string) => ({
  type: 'doc',
  content: [{ type: 'paragraph', attrs: { textAlign: 'left' }, content: [{ type: 'text', text }] }],
});

/** A dashboard of all projects and tasks, with a tab for each purpose. */
export function seedDashboard(builder: SolutionBuilder, projects: Application, tasks: Application) {
  const { data } = builder;
  // Made before the report, since its tab list and the widgets must carry the same ids.
  const [overview, charts, together] = [newId(), newId(), newId()];
  // Each footer link names its column by id, so 'studio' and 'help' in column_id have to match the
  // entries in columns. A new link needs one of these ids, or a new column to go with it.
  const report = builder.report(projects, 'Studio Dashboard', {
    view_mode: 'dashboard',
    dashboard: {
      tabs: {
        enabled: true,
        tabs: [
          { id: overview, name: 'Overview', order: 0 },
          { id: charts, name: 'Charts', order: 1 },
          { id: together, name: 'Together', order: 2 },
        ],
      },
      footer: {
        enabled: true,
        layout: 'columns',
        logo: null,
        tagline: {
          primary: footerLine('Made with care at Northstar Studio'),
          secondary: footerLine('© Northstar Studio'),
        },
        links: {
          columns: [
            { id: 'studio', label: 'Studio' },
            { id: 'help', label: 'Help' },
          ],
          items: [
            { label: 'Website', url: 'https://www.northstar.example', column_id: 'studio' },
            { label: 'Journal', url: 'https://www.northstar.example/journal', column_id: 'studio' },
            { label: 'House rules', url: 'https://www.northstar.example/rules', column_id: 'help' },
          ],
        },
        social_networks: [
          { social_network: 'linkedin', url: 'https://www.linkedin.example/northstar' },
          { social_network: 'instagram', url: 'https://www.instagram.example/northstar' },
          { social_network: 'email', url: 'hello@northstar.example' },
        ],
      },
    },
  });

  // The calls follow the order of the tabs. Because the positions run on, the charts start after
  // the last overview widget and the team page after the last chart.
  const dashboard = new DashboardBuilder(data, report);
  addOverview(dashboard, overview, projects, tasks);
  addCharts(dashboard, charts, projects, tasks);
  addTeamPage(dashboard, together);
  return report;
}
