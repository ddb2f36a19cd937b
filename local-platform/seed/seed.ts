/*
 * Runs the seeding steps inside one transaction, in an order set by what they hand on. The team
 * comes first, the projects supply the builder and tables for the dashboard, and the collaboration
 * step needs ids from projects, events, office and dashboard. The workspace is seeded only when
 * the platform is empty, but the step for the large table can run on a later call too.
 */
import type { PlatformData } from '../data/PlatformData.ts';
import { membersOf } from '../members/memberOf.ts';
import { seedClientProjects } from './clientProjects.ts';
import { seedCollaboration } from './collaboration.ts';
import { seedDashboard } from './dashboard/seedDashboard.ts';
import { seedEvents } from './events.ts';
import { seedLargeTable } from './largeTable.ts';
import { seedOffice } from './office.ts';
import { seedOtherWaysIn, seedTeam, WORKSPACE } from './people.ts';
import { seedSignIns } from './signIns.ts';
import { seedTemplates } from './templates.ts';

/** Seeds an empty platform with the workspace of a design studio; the large table can also be added later. */
export function seed(data: PlatformData, largeTableRecords = 0) {
  data.transaction(() => {
    if (data.isEmpty) seedWorkspace(data);
    const account = data.accounts.get(WORKSPACE);
    const [solution] = data.solutions.group(WORKSPACE);
    // Without requested records, or when the workspace or its first solution is absent, nothing
    // more is added.
    if (largeTableRecords === 0 || !account || !solution) return;
    const members = membersOf(data, account).filter((member) => member.user && member.status.value === '1');
    seedLargeTable(data, { account, members }, solution, largeTableRecords);
  });
}

function seedWorkspace(data: PlatformData) {
  const team = seedTeam(data);
  const { builder, projectTable, taskTable, projectRecords, reports } = seedClientProjects(data, team);
  const dashboard = seedDashboard(builder, projectTable, taskTable);
  const events = seedEvents(data, team);
  const office = seedOffice(data, team);
  // `slice(1, 3)` takes the second and third project report.
  seedCollaboration(data, {
    team,
    projects: projectRecords,
    solutions: [builder, events.builder, office.builder].map((item) => item.solution.id),
    reports: [dashboard.id, ...reports.slice(1, 3)],
  });
  seedOtherWaysIn(data, team);
  seedSignIns(data);
  seedTemplates(data);
}
