import { ChooseAccount } from '@/auth/workspaces/ChooseAccount';
import { MainNavigation } from '@/solutions/home/MainNavigation';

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
