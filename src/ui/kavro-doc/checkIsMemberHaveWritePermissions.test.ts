import { expect, test } from 'vitest';
import type { PermissionAccess } from '@/model/solutions/PermissionAccess';
import type { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import { checkIsMemberHaveWritePermissions } from './checkIsMemberHaveWritePermissions';

const permissions = (level: PermissionsLevel, access?: PermissionAccess) => ({
  level,
  members: access ? [{ entity: 'm1', access }] : [],
  teams: [],
  owners: [],
});

test.each([
  [permissions('all_members', 'viewer'), permissions('all_members'), true],
  [permissions('private_to_me', 'viewer'), permissions('all_members'), false],
  [permissions('private_to_me', 'editor'), permissions('all_members'), true],
  [permissions('all_members'), permissions('advanced', 'commenter'), false],
  [permissions('all_members', 'viewer'), permissions('advanced'), true],
])('who may edit documents: %#', (solutionPermissions, applicationPermissions, mayWrite) => {
  const options = { memberID: 'm1', solutionPermissions, applicationPermissions };
  expect(checkIsMemberHaveWritePermissions({ ...options, canEditRecord: true })).toBe(mayWrite);
  expect(checkIsMemberHaveWritePermissions({ ...options, canEditRecord: false })).toBe(false);
});
