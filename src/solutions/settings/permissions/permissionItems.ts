import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';

/** Who a solution can be open to, with the keys of their texts. */
export const PERMISSIONS_ITEMS: readonly { title: string; type: PermissionsLevel }[] = [
  { title: 'solution-edit.permissions.private-to-me', type: PermissionsLevel.PrivateToMe },
  { title: 'solution-edit.permissions.all-members', type: PermissionsLevel.AllMembers },
  { title: 'solution-edit.permissions.teams', type: PermissionsLevel.Teams },
  { title: 'solution-edit.permissions.advanced', type: PermissionsLevel.Advanced },
];
