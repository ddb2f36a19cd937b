/*
 * Gathers what `laterScreens` loads as the `home` chunk.
 */
import { ChooseAccount } from '@/auth/workspaces/ChooseAccount';
import { startLiveUpdates } from '@/live/startLiveUpdates';
import { runRequestRecordsForReportSwitch, storeFiltersSnapshot } from '@/report-engine/filterSwitch';
import { MainNavigation } from '@/solutions/home/MainNavigation';

export { ProgressCircle } from '@/auth/entry/ProgressCircle';
export { AccountList } from '@/auth/workspaces/AccountList';

/** The workspace's tabs, and the sheet for switching to another workspace. */
export function Workspace() {
  return (
    <>
      <MainNavigation />
      <ChooseAccount />
    </>
  );
}

// Runs once, when the chunk is first evaluated, so live updates start with preloading, not with
// the first render of `Workspace`. The report functions are passed in as arguments.
startLiveUpdates({ storeFiltersSnapshot, runRequestRecordsForReportSwitch });
