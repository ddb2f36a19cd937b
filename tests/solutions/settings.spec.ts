/*
 * Drives the settings of a solution and its tables through the browser: name and look, copying,
 * deleting, permissions, the guide, and the order, names and moves of tables. The helpers build on
 * each other: openMenu and openTables start with openSolution, which waits for the records, while
 * openPermissions expects the menu to be open already. Where others matter, a second signed-in
 * member changes the same data over REST. Failures are arranged with platform.control just before
 * the step that should meet them, and some tests load the app anew to see what was really saved.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import {
  chooseTable,
  closeExplanation,
  expect,
  finishLoading,
  finishSaving,
  loseAnswer,
  openSolutionMenu,
  searchList,
  test,
} from '../fixtures.ts';
import { findTable, recordForm, watchChanges } from '../records/helpers.ts';

/**
 * Several headers can match at once, and Playwright refuses a text check on more than one element,
 * so the last is taken.
 */
const title = (page: Page) => page.getByTestId('header-title').last();
/**
 * The pattern is anchored at its start, so the edit buttons, whose ids begin with
 * "edit-application-", are not counted as tables.
 */
const tables = (page: Page) => page.getByTestId('applications-list').getByTestId(/^application-/);

/**
 * Looks for the exact current name, so it has to run before the solution is renamed. An unknown
 * name gives undefined, and the callers then fail when they take the id out of it.
 */
async function findSolution(member: TestMember, wanted: string) {
  const solutions: { id: string; name: string }[] = await member.get('solutions/');
  return solutions.find(({ name }) => name === wanted)!;
}

/**
 * Knows the solution by its original name only, so it no longer works once a test has saved
 * another one. Waiting for a record makes sure that the table has loaded before anything else is
 * pressed.
 */
async function openSolution(page: Page) {
  await page.getByTestId('solution-itemClient Projects').first().click();
  await expect(page.getByText('Annual report').first()).toBeVisible();
}

/**
 * What this returns finds its elements anew at each use, so tests keep it while the menu closes
 * and opens again.
 */
async function openMenu(page: Page) {
  await openSolution(page);
  return openSolutionMenu(page);
}

async function openTables(page: Page) {
  await openSolution(page);
  await page.getByTestId('footer-application-menu').click();
  // The tests that sort, delete and move tables start from exactly this order.
  await expect(tables(page)).toHaveText(['Projects', 'Tasks', 'Clients']);
}

/**
 * For the first opening in a test, when an explanation has to be closed. Later openings press the
 * button directly. The name is matched by its beginning only, since the button also shows the
 * current access.
 */
async function openPermissions(page: Page) {
  await page.getByRole('button', { name: /^Permissions/ }).click();
  await closeExplanation(page);
}

test('a solution gets another name, colour and icon', async ({ page, signIn, platform }) => {
  await signIn(page);
  const menu = await openMenu(page);
  const name = menu.getByTestId('textinput');
  await name.fill('');
  await expect(menu.getByText('Name is a required field')).toBeVisible();
  await name.fill('Customer Work');
  await menu.getByRole('button', { name: 'Done' }).click();
  await expect(title(page)).toHaveText('Customer Work');

  await openSolutionMenu(page);
  await menu.getByRole('button', { name: 'Icon' }).click();
  const look = page.getByTestId('solution-look');
  await look.getByRole('radio', { name: '#17C4C4' }).click();
  await look.getByRole('tab', { name: 'Glyph' }).click();
  await searchList(look.getByPlaceholder('Search'), 'fan', look.getByTestId('glyph-briefcase'));
  await look.getByTestId('glyph-fan').click();
  await look.getByText('Done').click();
  await expect(look).toBeHidden();

  // Loads the whole app again, so the name and the icon must come from the platform and not from
  // what the page remembers.
  await page.goto(platform.url);
  await expect(page.getByTestId('solution-itemCustomer Work')).toContainText('Customer Work');
  await expect(page.getByTestId('solution-icon fan#17C4C4')).toBeVisible();
});

test('a new solution and a new table get the names that are typed at once', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByText('Add New Solution').first().click();
  await page.getByText('Start from Scratch').click();
  // Types on the keyboard instead of filling the field, so the text goes wherever the focus is. A
  // form that does not focus its name field, or does not select the suggestion, makes the test
  // fail here.
  const type = async (testID: string, name: string) => {
    await expect(page.getByTestId(testID)).toBeFocused();
    // The suggested name gets selected a moment later, to be replaced by typing.
    await expect.poll(() => page.evaluate(() => getSelection()?.toString())).not.toBe('');
    await page.keyboard.type(name);
    await page.getByText('Done', { exact: true }).last().click();
  };
  await type('textinput', 'Food Deliveries');
  await expect(title(page)).toHaveText('Food Deliveries');
  await page.getByTestId('add-application-icon').click();
  await type('edit-application-name', 'Clients');
  await expect(page.getByTestId('footer-application').last()).toHaveText('Clients');
});

test("the menu sends only what the member changed, and keeps others' changes", async ({
  page,
  signIn,
  platform,
}) => {
  await signIn(page);
  const menu = await openMenu(page);
  const done = menu.getByRole('button', { name: 'Done' });
  const name = menu.getByTestId('textinput');
  // Records what this page sends. The colleague's requests do not go through the page and so do
  // not appear in the list.
  const changes = watchChanges(page, '/solutions/');
  const colleague = await TestMember.signedIn(platform);
  const { id } = await findSolution(colleague, 'Client Projects');
  await colleague.rest('PATCH', `solutions/${id}/`, { name: 'Client Work' });
  // The open menu takes over the new name because its field was not touched. Pressing Done before
  // it has arrived would not test this.
  await expect(name).toHaveValue('Client Work');
  await done.click();
  await expect(title(page)).toHaveText('Client Work');
  // Done on an untouched menu sends nothing. Sending the name that the menu opened with would undo
  // the colleague's change.
  expect(changes).toEqual([]);

  await openSolutionMenu(page);
  await menu.getByRole('button', { name: 'Icon' }).click();
  const look = page.getByTestId('solution-look');
  await look.getByRole('radio', { name: '#17C4C4' }).click();
  await look.getByText('Done').click();
  await expect(look).toBeHidden();
  // The list has been empty until now, so the colour is the only thing that was sent: the name
  // does not travel with it.
  expect(changes).toEqual([{ logo_color: '#17C4C4' }]);

  // A typed name survives a look at the permissions, and a refused save.
  await name.fill('Customer Work');
  await openPermissions(page);
  await page.getByTestId('solution-permission-modal').getByTestId('back-button').click();
  // Refuses a single PATCH, so the first Done fails and the second one below gets through with the
  // same typed name.
  await platform.control('next', { path: '/solutions/', method: 'PATCH', status: 400 });
  await done.click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(name).toHaveValue('Customer Work');
  // The header keeps the saved name while the field keeps the typed one, so a refused save is
  // never shown as done.
  await expect(title(page)).toHaveText('Client Work');
  await done.click();
  await expect(title(page)).toHaveText('Customer Work');

  // A menu that is open when the solution is deleted closes first.
  await openSolutionMenu(page);
  await name.fill('Too late');
  await colleague.rest('POST', `solutions/${id}/mark_as_deleted/`);
  await done.click();
  // The message has the last saved name and not "Too late", which was typed but never saved.
  await expect(page.getByRole('alertdialog')).toHaveText(/Someone has deleted Customer Work/);
  await page.getByRole('button', { name: 'Exit Solution' }).click();
  await expect(page.getByTestId('solution-itemOffice & Hiring')).toBeVisible();
});

test('the copy of a solution opens; the way back leads to the original', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  const menu = await openMenu(page);
  // Typed but not saved, so that leaving the menu asks first. The last check of this test finds
  // the original still under its old name.
  await menu.getByTestId('textinput').fill('Customer Work');
  await page.getByRole('button', { name: 'Duplicate Solution' }).click();
  await page.getByRole('button', { name: 'Exit Without Saving' }).click();
  const sheet = page.getByTestId('duplicate-solution-modal');
  const comments = sheet.getByRole('switch', { name: 'Include Comments' });
  // The switch is on at first; this turns it off, and the failed attempt below must not turn it on
  // again.
  await comments.click();
  await sheet.getByTestId('change-name-input').fill('Next Year');
  // Only the first attempt fails. The sheet has to be opened again after the alert, and the second
  // Done then makes the copy.
  await platform.control('next', { path: '/duplicate/', status: 500 });
  await sheet.getByText('Done').click();
  await page.getByRole('alertdialog').getByRole('button').click();
  // What was entered is still there.
  await page.getByRole('button', { name: 'Duplicate Solution' }).click();
  await expect(comments).not.toBeChecked();
  await sheet.getByText('Done').click();
  await expect(title(page)).toHaveText('Next Year');
  await page.getByText('Annual report').last().click();
  // The tags of the original keep their names.
  await expect(
    recordForm(page)
      .fields.getByText(/^# ?[A-Z]\w+$/)
      .first(),
  ).toBeVisible();
  await page.getByTestId('edit-record-back-icon').click();
  // The record was closed just before, so this step back leaves the copy itself and not a record
  // in it.
  await page.goBack();
  await expect(title(page)).toHaveText('Client Projects');
});

test('a deleted solution leaves the list', async ({ page, signIn }) => {
  await signIn(page);
  await openMenu(page);
  await page.getByRole('button', { name: 'Delete Solution' }).click();
  await expect(page.getByText('Delete Client Projects?')).toBeVisible();
  // Has to be in place before the press that sends the request. The deletion must still count: the
  // solution leaves the list and no alert appears.
  await loseAnswer(page, /mark_as_deleted/);
  await page.getByRole('menuitem', { name: 'Delete Solution' }).click();
  await expect(page.getByTestId('solution-itemOffice & Hiring')).toBeVisible();
  await expect(page.getByTestId('solution-itemClient Projects')).toHaveCount(0);
  await finishSaving(page);
  // A count of 0 is true at once, so it only means something after saving has finished.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('permissions that the platform refuses are not shown as saved', async ({ page, signIn, platform }) => {
  await signIn(page);
  await openMenu(page);
  await openPermissions(page);
  const sheet = page.getByTestId('solution-permission-modal');
  const level = sheet.getByTestId('permission-level');
  // Waits until the chosen level is shown, so that the Done which follows cannot come before the
  // choice has taken effect.
  const choose = async (name: string) => {
    await level.click();
    await page.getByRole('radio', { name }).click();
    await expect(level).toContainText(name);
  };

  // Only PUT is refused. Reading the permissions still works, which the reopened sheet below
  // depends on.
  await platform.control('next', { path: '/permissions/', method: 'PUT', status: 500, times: 2 });
  await choose('Private to me');
  await sheet.getByText('Done').click();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  // After the error the sheet keeps the choice for another attempt. Only after going back and
  // opening it again does it show what is really saved.
  await expect(level).toContainText('Private to me');
  await sheet.getByTestId('back-button').click();
  await page.getByRole('button', { name: /^Permissions/ }).click();
  await expect(level).toContainText('All Members have full access');

  // Once it is on its way, nobody can exit without saving any more.
  let send = () => {};
  // The function given to a Promise runs at once, so send is already the real resolve function
  // when the route below is set up.
  const mayBeSent = new Promise<void>((resolve) => (send = resolve));
  // Holds back requests to this address until send() is called, which keeps the save under way for
  // as long as the checks need.
  await page.route(/permissions\/$/, (route) => mayBeSent.then(() => route.continue()));
  await choose('Private to me');
  await sheet.getByText('Done').click();
  await page.keyboard.press('Escape');
  // Escape must neither close the sheet nor ask about leaving while the request is held; the
  // spinner shows that it is still waiting.
  await expect(sheet.getByTestId('logo-spinner')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  send();
  await expect(page.getByRole('button', { name: /^Permissions/ })).not.toContainText('16');
});

test('teams and members get an access of their own', async ({ page, signIn, platform }) => {
  await signIn(page);
  await openMenu(page);
  await openPermissions(page);
  await page.getByTestId('permission-level').click();
  await page.getByRole('radio', { name: 'Advanced permissions' }).click();
  await page.getByRole('button', { name: /^Teams and Members with access/ }).click();
  const list = page.getByTestId('advanced-permissions');
  await list.getByRole('button', { name: 'Add Teams Or Members' }).click();
  const picker = page.getByTestId('addEntities');
  await picker.getByTestId('Design').click();
  // The team was picked before this search and the member after it. Both are in the list later, so
  // a search does not drop earlier picks.
  await searchList(picker.getByPlaceholder('Search'), 'jonas lind', picker.getByTestId('Design'));
  await picker.getByText('Jonas Lindqvist').click();
  // A locator looks for its button at each click, so this one serves both the question over the
  // picker and the later one over the list.
  const keep = page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' });
  await page.keyboard.press('Escape');
  await keep.click();
  await picker.getByText('Next').click();
  // The access is chosen once and given to both new entries.
  await page.getByRole('radio', { name: 'Viewer' }).click();
  await page.getByTestId('accessOfAdded').getByText('Done').click();

  await expect(list.getByTestId('entity-item')).toHaveText([/Design\s*Viewer/, /Jonas Lindqvist\s*Viewer/]);
  await page.keyboard.press('Escape');
  await keep.click();
  await expect(list.getByTestId('entity-item')).toHaveCount(2);
  // The profile is a screen of its own; the sheets are still open after going back.
  await list.getByText('Jonas Lindqvist').click();
  const preview = page.getByTestId('entity-preview');
  await preview.getByRole('button', { name: 'View Profile' }).click();
  // Hidden, not gone: the sheets stay in the page under the profile, so that going back can show
  // them as they were.
  await expect(list).toBeHidden();
  await page.goBack();
  await expect(preview).toBeVisible();
  // The sheets open one after the other, and Escape is for the last.
  await finishLoading(page);
  await page.keyboard.press('Escape');
  await expect(preview).toBeHidden();
  await list.getByText('Done').click();
  const sheet = page.getByTestId('solution-permission-modal');
  await expect(sheet.getByRole('button', { name: /^Teams and Members/ })).toContainText('2');
  // Starts to listen before Done is pressed, as a quick answer could otherwise be missed. It is
  // awaited before the page is loaded anew, which could cut off the save.
  const saved = page.waitForResponse((response) => response.url().endsWith('/permissions/'));
  await sheet.getByText('Done').click();
  await saved;

  await page.goto(platform.url);
  await openMenu(page);
  const permissions = page.getByRole('button', { name: /^Permissions/ });
  await permissions.click();
  const count = sheet.getByRole('button', { name: /^Teams and Members/ });
  await expect(count).toContainText('2');

  // What is left without saving is not saved with the next change either.
  await count.click();
  await list.getByText('Jonas Lindqvist').click();
  await preview.getByRole('button', { name: 'Delete Access' }).click();
  await list.getByText('Done').click();
  // Done in the list only hands the change to the sheet: the count goes from 2 to 1, but leaving
  // without saving brings back 2.
  await expect(count).toContainText('1');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Exit Without Saving' }).click();
  await permissions.click();
  await expect(count).toContainText('2');
});

test('the guide is written and comes back; one that did not load cannot be overwritten', async ({
  page,
  signIn,
  platform,
}) => {
  await signIn(page);
  await openMenu(page);
  const guide = page.getByTestId('solution-guide');
  // The text is in a frame of its own, which is looked up again at each use, so this also works
  // after the guide was closed and reopened. It matches while reading as well as while editing.
  const text = guide.frameLocator('iframe').getByRole('textbox');
  const open = async () => {
    await page.getByRole('button', { name: 'Solution Guide' }).click();
  };
  await open();
  await expect(text).toContainText('Everything we do for our clients');
  await guide.getByTestId('header-menu-button').click();
  await page.getByTestId('more-modal-edit-button').click();
  // The keyboard types into whatever has the focus, so typing any earlier would lose the first
  // letters.
  await expect(text).toBeFocused();
  await page.keyboard.type(' Ask Priya. ');
  await guide.getByTestId('rich-text-insertLink').click();
  await page.getByPlaceholder('Enter web address').fill('example.test/plans');
  await page.getByPlaceholder('Enter web address').press('Enter');
  await expect(text.getByRole('link')).toHaveText('example.test/plans');
  await guide.getByTestId('rich-text-blockquote').click();
  await guide.getByText('Save').click();
  await expect(guide).toBeHidden();
  await open();
  await expect(text.getByRole('blockquote')).toContainText('hand-over. Ask Priya.');
  // Set on the context and not on the page, because the link opens a new page that a route of this
  // one would not cover. The request is answered here and never reaches the network.
  await page.context().route('https://example.test/**', (route) => route.fulfill({ body: 'Plans' }));
  // Must wait before the click, or the popup could open unnoticed.
  const opened = page.waitForEvent('popup');
  await text.getByRole('link').click();
  await expect(await opened).toHaveURL('https://example.test/plans');
  await guide.getByTestId('back-button').click();

  // Fails one loading of the guide; "Try again" below then gets the real text.
  await platform.control('next', { path: 'fields=description', status: 500 });
  await open();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await expect(guide).toBeVisible();
  // Editing starts from this menu. Without it, nobody can save an empty text over a guide that
  // merely failed to load.
  await expect(guide.getByTestId('header-menu-button')).toHaveCount(0);
  await guide.getByText('Try again', { exact: true }).click();
  await expect(text).toContainText('hand-over. Ask Priya.');
});

test('a guide with content that the editor would lose is only read', async ({ page, signIn, platform }) => {
  const colleague = await TestMember.signedIn(platform);
  const { id } = await findSolution(colleague, 'Client Projects');
  const data = { type: 'doc', content: [{ type: 'image', attrs: { src: 'https://a.test/plan.png' } }] };
  const html = '<img src="https://a.test/plan.png">';
  // Saved before signing in, so the page gets the guide with the image from the start.
  await colleague.rest('PATCH', `solutions/${id}/`, { description: { data, html } });
  await signIn(page);
  await openMenu(page);
  await page.getByRole('button', { name: 'Solution Guide' }).click();
  await page.getByTestId('solution-guide').getByTestId('header-menu-button').click();
  // Proves that the menu is open. Without it, the missing edit button could just mean that nothing
  // has appeared yet.
  await expect(page.getByTestId('more-modal-print-button')).toBeVisible();
  await expect(page.getByTestId('more-modal-edit-button')).toHaveCount(0);
});

test('tables are sorted by keyboard, renamed and deleted', async ({ page, signIn }) => {
  await signIn(page);
  await openTables(page);
  // The second press comes before the first move is saved.
  await page.getByTestId('application-Clients').press('Alt+ArrowUp');
  // Clients goes from third to second to first. If this press started from the order that is saved
  // so far, Clients would end up second. The step down afterwards puts it between Projects and
  // Tasks.
  await page.getByTestId('application-Clients').press('Alt+ArrowUp');
  await expect(tables(page)).toHaveText(['Clients', 'Projects', 'Tasks']);
  await page.getByTestId('application-Clients').press('Alt+ArrowDown');
  await expect(tables(page)).toHaveText(['Projects', 'Clients', 'Tasks']);

  await page.getByTestId('edit-application-Tasks').click();
  const menu = page.getByTestId('edit-application-modal');
  // Spaces alone count as no name. Those around a name are ignored too, so " Clients " below
  // clashes with the table Clients.
  await menu.getByTestId('edit-application-name').fill('  ');
  await expect(menu.getByText('Name is a required field')).toBeVisible();
  await menu.getByTestId('edit-application-name').fill(' Clients ');
  await expect(menu.getByText('Please enter a unique table name')).toBeVisible();
  await menu.getByTestId('edit-application-name').fill('To Do');
  await menu.getByTestId('edit-application-name').press('Enter');
  await expect(page.getByTestId('footer-application').getByText('To Do')).toBeVisible();

  // The deleted application was open, so another one is shown.
  await page.getByTestId('footer-application-menu').click();
  await page.getByTestId('edit-application-Projects').click();
  await menu.getByTestId('delete-application').click();
  // A second press hits the next question, which has just appeared there.
  const pressed = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        // Runs inside the page, so the press comes as soon as the menu is added, sooner than a
        // click sent from the test could.
        const observer = new MutationObserver(() => {
          const menu = document.querySelector('[role="menu"][aria-label="Update related tables"]');
          if (!menu) return;
          // Stops before the click, as the changes that follow would otherwise lead to more
          // presses.
          observer.disconnect();
          menu.querySelector<HTMLElement>('[role="menuitem"]')?.click();
          resolve();
        });
        observer.observe(document.body, { childList: true, subtree: true });
      }),
  );
  await page.getByRole('menuitem', { name: 'Delete Table' }).click();
  await pressed;
  const question = page.getByText('will be automatically converted to text fields');
  // The question is still there although its button was pressed, so a press that comes too early
  // has no effect.
  await expect(question).toContainText('will be empty: Total Budget (Clients)');
  // Gives the question time to accept presses; the next one is meant and must count.
  await page.waitForTimeout(500);
  await loseAnswer(page, /\/applications\/\w+\/$/);
  await page.getByRole('menuitem', { name: 'Delete Table' }).click();
  await expect(tables(page)).toHaveText(['Clients', 'To Do']);
  await finishSaving(page);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await page.getByTestId('applications-list').getByText('Done').click();
  // Its tasks still name it, as a text.
  await expect(page.getByRole('rowheader', { name: 'Annual report' })).toHaveCount(0);
  // Exactly one table is open again after the open one was deleted: neither none nor two.
  await expect(page.getByRole('tab', { selected: true })).toHaveCount(1);
});

test('a table moves to another solution, which opens on it', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openTables(page);
  await page.getByTestId('edit-application-Projects').click();
  await page.getByTestId('move-application').click();
  const sheet = page.getByTestId('move-application-modal');
  await sheet.getByText('Office & Hiring').click();
  await sheet.getByText('Done').click();
  await expect(title(page)).toHaveText('Office & Hiring');
  await expect(page.getByText('Annual report').last()).toBeVisible();
  // The solution that it was moved from shows one of its remaining applications.
  await page.goBack();
  await expect(title(page)).toHaveText('Client Projects');
  await expect(page.getByRole('tab', { name: 'Projects' })).toHaveCount(0);
  // The table that was open here is gone, so the first remaining one, Tasks, has taken its place.
  await expect(page.getByRole('tab', { selected: true }).last()).toHaveText('Tasks');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  // Who has moved it still reads when it is deleted later.
  await page.getByTestId('navigation-back').last().click();
  await page.getByText('Office & Hiring').first().click();
  await chooseTable(page, 'Projects');
  await expect(page.getByText('Annual report').last()).toBeVisible();
  // Lets the reading finish first, so the alert below comes from the deletion and not from a
  // request that was still under way.
  await finishLoading(page);
  const colleague = await TestMember.signedIn(platform);
  await colleague.rest('DELETE', `applications/${(await findTable(platform.url, 'Projects')).id}/`);
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Projects is no longer available');
  // The same locator waits for the next alert further down, so this one has to be closed first.
  await alert.getByRole('button').click();

  // The menu of a table that a colleague moves closes: a copy would not be made in this solution any more.
  await page.getByTestId('footer-application-menu').click();
  await page.getByTestId('edit-application-Equipment').click();
  // Opens the sheet for the copy on top of the menu, so that both are open when the table moves
  // away.
  await page.getByText('Duplicate Table').click();
  const { id: solution } = await findSolution(colleague, 'Client Projects');
  const { id: equipment } = await findTable(platform.url, 'Equipment');
  // The target is named by its id in the body. To this page, a table that has moved elsewhere is
  // as unavailable as a deleted one.
  await colleague.rest('POST', `applications/${equipment}/move/`, { solution });
  await expect(alert).toContainText('Equipment is no longer available');
  await expect(page.getByTestId('duplicate-application-modal')).toHaveCount(0);
});
