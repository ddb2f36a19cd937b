import { beforeEach, expect, test } from 'vitest';
import { MemberRole } from '@/model/people/MemberRole';
import type { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useMayComment, useMayManage, useMayResolve } from './useCommentRights';

beforeEach(forgetWorkspace);

const { accountAdministrator, generalAccess, guest } = MemberRole;

test.each([
  { who: 'its author', me: 'author', mayManage: true, mayResolve: true },
  { who: 'its assignee', me: 'assignee', mayManage: false, mayResolve: true },
  { who: 'an owner of the solution', me: 'owner', mayManage: true, mayResolve: true },
  { who: 'an administrator', me: 'other', role: accountAdministrator, mayManage: true, mayResolve: false },
  { who: 'another member', me: 'other', mayManage: false, mayResolve: false },
  { who: 'a guest', me: 'other', role: guest, mayManage: false, mayResolve: false },
  { who: 'a guest who wrote it', me: 'author', role: guest, mayManage: true, mayResolve: true },
  { who: 'its author, in a preview', me: 'author', template: 't', mayManage: false, mayResolve: false },
])(
  'what $who may do with a comment',
  ({ me, role = generalAccess, template = '', mayManage, mayResolve }) => {
    stores.memberStore.setMembers([{ id: me, role, fullName: {} }]);
    stores.memberStore.setCurrentMemberId(me);
    stores.solutionTemplateStore.setSolutionTemplateId(template);
    const permissions = { ...defaultSolution.permissions, owners: ['owner'] };
    stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's', permissions }]);
    const rights = runHook(
      () => ({
        mayManage: useMayManage({ member: 'author' }),
        mayResolve: useMayResolve('author', 'assignee'),
      }),
      { context: { solutionId: 's' } },
    );
    expect(rights).toEqual({ mayManage, mayResolve });
  },
);

test.each<{ access?: PermissionAccess; role?: MemberRole; template?: string; mayComment: boolean }>([
  { mayComment: true },
  { access: 'viewer', mayComment: false },
  { access: 'viewer', role: accountAdministrator, mayComment: true },
  { access: 'commenter', mayComment: true },
  { access: 'assignee', mayComment: true },
  { role: guest, mayComment: false },
  { template: 't', mayComment: false },
])(
  'who may write comments: access $access, role $role, template $template',
  ({ access, role = generalAccess, template = '', mayComment }) => {
    stores.memberStore.setMembers([{ id: 'me', role, fullName: {} }]);
    stores.memberStore.setCurrentMemberId('me');
    stores.solutionTemplateStore.setSolutionTemplateId(template);
    const members = access ? [{ entity: 'me', access }] : [];
    const permissions = { ...defaultSolution.permissions, level: PermissionsLevel.Advanced, members };
    stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's', permissions }]);
    expect(runHook(useMayComment, { context: { solutionId: 's' } })).toBe(mayComment);
  },
);
