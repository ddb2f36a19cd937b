import { beforeEach, expect, test, vi } from 'vitest';
import { SolutionService } from '@/api/SolutionService';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { PermissionEditor } from './PermissionEditor';

const own: PermissionsModel = {
  level: 'teams',
  owners: ['ada', 'gone'],
  members: [],
  teams: [
    { entity: 'design', access: 'full_access' },
    { entity: 'dissolved', access: 'full_access' },
  ],
};
const sent = vi.spyOn(SolutionService, 'updatePermission');
const stored = () => stores.solutionListStore.currentSolution('s').permissions;
const openEditor = () => new PermissionEditor('s');

beforeEach(() => {
  forgetWorkspace();
  sent.mockReset().mockResolvedValue();
  stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's', permissions: own }]);
  stores.memberStore.setMembers(
    ['ada', 'bob', 'cleo'].map((id) => ({ id, status: { value: MemberStatuses.active } })),
  );
  stores.memberStore.setTeams(['design', 'sales'].map((id) => ({ id, name: id })));
  stores.memberStore.setCurrentMemberId('bob');
});

test('unsaved changes are rolled back, unless others have changed the permissions in the meantime', () => {
  const left = openEditor();
  left.chooseLevel('private_to_me');
  expect(stored()).toMatchObject({ level: 'private_to_me', owners: ['bob'], private_to: 'bob' });
  left.leave();
  expect(stored()).toBe(own);

  const overtaken = openEditor();
  overtaken.chooseLevel('all_members');
  const pushed: PermissionsModel = { ...own, level: 'advanced' };
  stores.solutionListStore.updateSolution('s', 'permissions', pushed);
  overtaken.leave();
  expect(stored()).toBe(pushed);
});

test('a refused save restores the previous permissions and keeps the selected teams', async () => {
  sent.mockRejectedValue(new Error('expected'));
  const editor = openEditor();
  editor.chooseLevel('advanced');
  editor.openEntries('advanced');
  editor.openPicker('addEntities');
  ['cleo', 'sales'].forEach(editor.togglePicked);
  editor.markAccess('viewer');
  editor.addEntities('addEntities');
  editor.confirmEntries();
  const saving = editor.save();
  expect(stored().level).toBe('advanced');
  await saving;
  expect(stored()).toBe(own);
  expect(openEditor().workingEntries).toEqual({
    teams: [
      { entity: 'design', access: 'full_access' },
      { entity: 'sales', access: 'viewer' },
    ],
    members: [{ entity: 'cleo', access: 'viewer' }],
  });
});

test('after a save, the next edit starts from the stored permissions, not from the old selection', async () => {
  const editor = openEditor();
  editor.openEntries('teams');
  editor.removeTeam('design');
  editor.confirmTeams();
  await editor.save();
  expect(sent).toHaveBeenCalledWith({ ...own, teams: [] }, 's');
  stores.solutionListStore.updateSolution('s', 'permissions', own);
  expect(openEditor().workingEntries.teams).toEqual(own.teams);
});

test('managers: those who left are removed, new ones are appended in the order of the members', () => {
  const editor = openEditor();
  editor.openManagers();
  editor.openPicker('addManagers');
  ['cleo', 'bob'].forEach(editor.togglePicked);
  editor.addManagers();
  editor.confirmManagers();
  expect(stored().owners).toEqual(['ada', 'bob', 'cleo']);
});

test('the access of an entry changes, or is removed, only when its sheet is confirmed', () => {
  const editor = openEditor();
  editor.openEntries('advanced');
  const [design] = editor.entries.teams;
  editor.openEntity('team', design!);
  editor.openEntityAccess();
  editor.markAccess('commenter');
  editor.chooseEntityAccess();
  editor.close('entity');
  expect(editor.entries.teams).toEqual([design]);
  editor.openEntity('team', design!);
  editor.removeEntity();
  expect(editor.entries.teams).toEqual([]);
  editor.discardEntries();
  expect(editor.workingEntries.teams).toEqual(own.teams);
});
