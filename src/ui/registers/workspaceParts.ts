import { createRegister } from './createRegister';

// The parts of the workspace's tabs that belong to other features.

/** The tab "My Work". */
export const SolutionsMyWork = createRegister();
/** The tab "Notifications". */
export const SolutionsNotifications = createRegister();
/** The directory of members, and the teams. */
export const MemberDirectoryNavigator = createRegister();
/** The sheet that invites people to the workspace. */
export const InviteMember = createRegister<{
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Uses the theme's primary colour instead of the solution's. */
  isCalledFromModals?: boolean;
}>();
