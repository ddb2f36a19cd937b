import type { PlatformData } from '../data/PlatformData.ts';
import { seedClientProjects } from './clientProjects.ts';
import { seedCollaboration } from './collaboration.ts';
import { seedDashboard } from './dashboard.ts';
import { seedEvents } from './events.ts';
import { seedLargeTable } from './largeTable.ts';
import { seedOffice } from './office.ts';
import { seedOtherWaysIn, seedTeam } from './people.ts';
import { seedTemplates } from './templates.ts';

/** Fills an empty platform with the workspace of a design studio. */
export function seed(data: PlatformData, largeTableRecords = 0) {
  if (!data.isEmpty) return;
  data.transaction(() => {
    const team = seedTeam(data);
    const { builder, projectTable, taskTable, projectRecords, reports } = seedClientProjects(data, team);
    const dashboard = seedDashboard(builder, projectTable, taskTable);
    if (largeTableRecords > 0) seedLargeTable(data, builder, largeTableRecords);
    const events = seedEvents(data, team);
    const office = seedOffice(data, team);
    seedCollaboration(data, {
      team,
      projects: projectRecords,
      solutions: [builder, events.builder, office.builder].map((item) => item.solution.id),
      reports: [dashboard.id, ...reports.slice(1, 3)],
    });
    seedOtherWaysIn(data, team);
    seedTemplates(data);
  });
}
