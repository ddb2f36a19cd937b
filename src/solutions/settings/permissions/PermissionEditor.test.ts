/*
 * Tests the permission editor against a simulated platform and the real stores. Each test edits
 * through the same calls as the sheets, may change the platform's copy behind the device's back,
 * then saves and compares. The order matters: an editor has to exist and have its sheets opened
 * before the platform's copy changes, because the merge starts from what was listed on opening.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SolutionService } from '@/api/SolutionService';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { stores } from '@/stores/stores';
import { PermissionEditor } from './PermissionEditor';

const entry = (entity: string, access = 'full_access') =>
  ({ entity, access }) as PermissionsModel['members'][number];
/**
 * "unknown" and "new team" are missing from the member store below. The sheets do not list them,
 * yet a save must keep them.
 */
const own: PermissionsModel = {
  level: 'advanced',
  owners: ['ada', 'unknown'],
  members: [entry('cleo')],
  teams: [entry('design'), entry('new team')],
};

/** What the platform holds. This device has not heard of changes by others. */
let stored: PermissionsModel;
/**
 * Kept in a variable so that tests can refuse a single write or check that none was made.
 */
const sent = vi.spyOn(SolutionService, 'updatePermission');
/**
 * This device's copy, which can lag behind what the platform holds.
 */
const held = () => stores.solutionListStore.currentSolution('s').permissions;
const openEditor = () => new PermissionEditor('s');

beforeEach(() => {
  forgetWorkspace();
  stored = own;
  const solution = { ...defaultSolution, id: 's' };
  vi.spyOn(SolutionService, 'getStoredSolution').mockImplementation(async () => ({
    ...solution,
    permissions: stored,
  }));
  // The reset drops calls and one-time answers left by the test before. A write replaces the whole
  // stored value, so the next read returns exactly what was sent.
  sent.mockReset().mockImplementation(async (permissions) => void (stored = permissions));
  stores.solutionListStore.setSolutions([{ ...solution, permissions: own }]);
  stores.memberStore.setMembers(
    ['ada', 'bob', 'cleo', 'dan'].map((id) => ({ id, status: { value: MemberStatuses.active } })),
  );
  stores.memberStore.setTeams(['design', 'sales'].map((id) => ({ id, name: id })));
  // The current member is not among the managers, so a switch to "Private to me" visibly replaces
  // them.
  stores.memberStore.setCurrentMemberId('bob');
});

/**
 * Needs openManagers first: that call fills the list of managers to which this one appends.
 */
function addManager(editor: PermissionEditor, id: string) {
  editor.openPicker('addManagers');
  editor.togglePicked(id);
  editor.addManagers();
}

/**
 * The level is marked after the picker opens, because opening resets it to full access.
 */
function addEntities(editor: PermissionEditor, ...ids: string[]) {
  editor.openPicker('addEntities');
  ids.forEach(editor.togglePicked);
  editor.markAccess('viewer');
  editor.addEntities('addEntities');
}

describe('a colleague changes the permissions while the sheets are open', () => {
  test.each<
    [string, (editor: PermissionEditor) => void, Partial<PermissionsModel>, Partial<PermissionsModel>]
  >([
    [
      'who has lost access stays without it',
      (editor) => {
        // Opened with cleo and left with cleo and dan, the member list merges with an empty stored
        // one to dan alone: cleo was there on opening, so her absence counts as a removal by
        // others. In the same way design stays away, and sales joins the new team.
        editor.openEntries('advanced');
        addEntities(editor, 'dan', 'sales');
        editor.confirmEntries('advanced');
      },
      { members: [], teams: [entry('new team')] },
      { members: [entry('dan', 'viewer')], teams: [entry('sales', 'viewer'), entry('new team')] },
    ],
    [
      'a team that is deleted once it is selected gets no access, as a member neither',
      (editor) => {
        editor.openEntries('advanced');
        editor.openPicker('addEntities');
        ['dan', 'sales'].forEach(editor.togglePicked);
        // Sales is already ticked here. Adding looks each ticked id up in the current teams and
        // members, so only dan is found, with the preset full access.
        stores.memberStore.setTeams([{ id: 'design', name: 'design' }]);
        editor.addEntities('addEntities');
        editor.confirmEntries('advanced');
      },
      {},
      { members: [entry('cleo'), entry('dan')] },
    ],
    [
      'who is no manager any more stays none',
      (editor) => {
        // The sheet lists ada only. Adding dan gives ada and dan, and merged with the stored cleo
        // and unknown this yields dan, cleo and unknown.
        editor.openManagers();
        addManager(editor, 'dan');
        editor.confirmManagers();
      },
      { owners: ['cleo', 'unknown'] },
      { owners: ['dan', 'cleo', 'unknown'] },
    ],
    [
      'a level chosen here keeps their lists',
      (editor) => editor.chooseLevel('teams'),
      { owners: ['cleo'], members: [] },
      { level: 'teams', owners: ['cleo'], members: [] },
    ],
    [
      '"Private to me" chosen by mistake takes no manager away',
      (editor) => {
        editor.chooseLevel('private_to_me');
        expect(editor.managers.map(({ id }) => id)).toEqual(['bob']);
        // Confirming must not record the list with only bob, or the next level would start from
        // it.
        editor.openManagers();
        editor.confirmManagers();
        editor.chooseLevel('all_members');
      },
      {},
      { level: 'all_members' },
    ],
    [
      '"Private to me" leaves only the member',
      (editor) => editor.chooseLevel('private_to_me'),
      { owners: ['cleo'] },
      { level: 'private_to_me', owners: ['bob'], private_to: 'bob' },
    ],
  ])('%s', async (_, edit, theirs, expected) => {
    const editor = openEditor();
    edit(editor);
    // Replaced after the edit, so the editor worked with outdated permissions and the save has to
    // merge.
    stored = { ...own, ...theirs };
    // Guards the setup: if the device already knew of the change, the case would not test a merge.
    expect(held()).toBe(own);
    await editor.save();
    expect(stored).toEqual({ ...own, ...theirs, ...expected });
  });

  test('sheets that were confirmed without a change send nothing', async () => {
    const editor = openEditor();
    editor.openManagers();
    editor.confirmManagers();
    editor.openEntries('advanced');
    editor.confirmEntries('advanced');
    // Choosing the level that the device already holds clears the earlier choice, so nothing is
    // left to send.
    editor.chooseLevel('teams');
    editor.chooseLevel('advanced');
    stored = { ...own, level: 'private_to_me', owners: ['cleo'], members: [] };
    await editor.save();
    expect(sent).not.toHaveBeenCalled();
  });
});

// Removing ada from the stored list, which has already lost cleo, would leave nobody. The editor
// then falls back to the list as it was confirmed here, which is cleo.
test('a solution keeps a manager when two members each remove one of the last two', async () => {
  stores.solutionListStore.updateSolution('s', 'permissions', { ...own, owners: ['ada', 'cleo'] });
  const editor = openEditor();
  editor.openManagers();
  editor.removeManager('ada');
  editor.confirmManagers();
  stored = { ...own, owners: ['ada'] };
  await editor.save();
  expect(stored.owners).toEqual(['cleo']);
});

test('a refused save changes nothing on this device, and can be repeated', async () => {
  // Only the first write fails; the second save meets the normal platform again.
  sent.mockRejectedValueOnce(new Error('expected'));
  const editor = openEditor();
  editor.chooseLevel('teams');
  editor.openEntries('teams');
  editor.removeTeam('design');
  editor.confirmEntries('teams');
  await expect(editor.save()).rejects.toThrow('expected');
  // The confirmed removal of design is still kept apart from the device's copy, which is why the
  // second save can send it.
  expect(held()).toEqual(own);
  await editor.save();
  expect(stored).toEqual({ ...own, level: 'teams', teams: [entry('new team')] });
  expect(held()).toEqual(stored);
});

// The write succeeds but its answer is lost, so the editor must remember the managers it replaced.
// It takes them from the stored permissions during the save, before they are overwritten.
test('"Private to me" takes no manager away when another level follows its lost answer', async () => {
  const editor = openEditor();
  editor.openManagers();
  addManager(editor, 'dan');
  editor.confirmManagers();
  editor.chooseLevel('private_to_me');
  stored = { ...own, owners: ['cleo', 'unknown'] };
  sent.mockImplementationOnce(async (permissions) => {
    stored = permissions;
    // The next read fails as well, so the device cannot find out that the write got through.
    vi.mocked(SolutionService.getStoredSolution).mockRejectedValueOnce(new Error('expected'));
    throw new Error('expected');
  });
  await expect(editor.save()).rejects.toThrow('expected');
  expect(stored.owners).toEqual(['bob']);
  // Now the device learns that "Private to me" was stored, with bob as the only manager.
  stores.solutionListStore.updateSolution('s', 'permissions', stored);
  editor.chooseLevel('all_members');
  // The remembered cleo and unknown take bob's place, and the earlier confirmed dan is merged in.
  // Unknown is kept but not shown, as this device has no such member.
  expect(editor.managers.map(({ id }) => id)).toEqual(['dan', 'cleo']);
  editor.openManagers();
  editor.removeManager('cleo');
  editor.confirmManagers();
  await editor.save();
  expect(stored).toMatchObject({ level: 'all_members', owners: ['dan', 'unknown'] });
});

// Teams and members are confirmed into a shared store, whereas level and managers are fields of
// one editor and end with it.
test('confirmed teams and members outlast the sheet until they are saved; level and managers do not', async () => {
  const left = openEditor();
  left.chooseLevel('teams');
  left.openManagers();
  addManager(left, 'dan');
  left.confirmManagers();
  left.openEntries('advanced');
  addEntities(left, 'dan');
  left.confirmEntries('advanced');

  const next = openEditor();
  next.openEntries('advanced');
  // Nothing was changed in this sheet, so closing it leaves the entries confirmed by the first
  // editor alone.
  next.discardEntries();
  const members = [entry('cleo'), entry('dan', 'viewer')];
  expect(next.permissions).toEqual({ ...own, members });
  await next.save();
  expect(stored).toEqual({ ...own, members });
  // From now on, others may change them again.
  stores.solutionListStore.updateSolution('s', 'permissions', own);
  expect(openEditor().permissions).toEqual(own);
});

test('the access of an entry changes, or is removed, only when its sheet is confirmed', () => {
  const editor = openEditor();
  editor.openEntries('advanced');
  // Design is the only team listed, so removing it further down empties the list although the new
  // team is still stored.
  const [design] = editor.entries.teams;
  editor.openEntity('team', design!);
  editor.openEntityAccess();
  editor.markAccess('commenter');
  editor.chooseEntityAccess();
  // Closing without confirmEntity drops the access level that was chosen in the preview.
  editor.close('entity');
  expect(editor.entries.teams).toEqual([design]);
  editor.openEntity('team', design!);
  editor.removeEntity();
  expect(editor.entries.teams).toEqual([]);
  // The removal only reached the open sheet's own list, so the permissions are as before.
  editor.discardEntries();
  expect(editor.permissions).toEqual(own);
});
