import type { PlatformData } from '../data/PlatformData.ts';
import { seedClientProjects } from './clientProjects.ts';
import { seedEvents } from './events.ts';
import { seedLargeTable } from './largeTable.ts';
import { seedOffice } from './office.ts';
import { seedOtherWaysIn, seedTeam } from './people.ts';

/** Fills an empty platform with the workspace of a design studio; adds the large table when it is missing. */
export function seed(data: PlatformData, largeTableRecords = 0) {
  if (!data.isEmpty) return;
  data.transaction(() => {
    const team = seedTeam(data);
    const { builder } = seedClientProjects(data, team);
    if (largeTableRecords > 0) seedLargeTable(data, builder, largeTableRecords);
    seedEvents(data, team);
    seedOffice(data, team);
    seedOtherWaysIn(data, team);
  });
}
