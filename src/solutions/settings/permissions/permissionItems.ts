import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';

/** The permission levels of a solution, with their translation keys. */
export const PERMISSIONS_ITEMS: readonly { title: string; type: PermissionsLevel }[] = [
  { title: 'solution-edit.permissions.private-to-me', type: PermissionsLevel.PrivateToMe },
  { title: 'solution-edit.permissions.all-members', type: PermissionsLevel.AllMembers },
  { title: 'solution-edit.permissions.teams', type: PermissionsLevel.Teams },
  { title: 'solution-edit.permissions.advanced', type: PermissionsLevel.Advanced },
];
