/*
 * Lets the member in the browser and a colleague on the platform change the same things, and
 * checks that neither loses work or is left with something that is gone. The first half is a
 * table: each entry of editors says how to open, change and save one editor, and a single loop
 * turns the entries into tests. There the page gets no pushes, so the editor saves from outdated
 * values. The later tests leave pushes on and cover fields, views, tables and solutions that
 * change or vanish beneath an open sheet, menu or form. The helpers read the platform anew at each
 * call, because earlier results go stale.
 */
import type { Page } from '@playwright/test';
import { column, fieldSheet } from '../fields/helpers';
import { closeExplanations, expect, finishLoading, openSolution, openSolutionMenu, test } from '../fixtures';
import { findTable, openTable, recordForm, watchChanges } from '../records/helpers';
import { openDashboard, openReport, openReportList, openSetting, workOn } from '../reports/helpers';
import { colleagueAt } from './helpers';

type Colleague = Awaited<ReturnType<typeof colleagueAt>>;

/**
 * In a test, open runs twice: first after the sign-in, then from wherever done has left the page.
 * It has to cope with both, which is why most entries look at what is visible before they
 * navigate.
 */
interface Editor {
  /**
   * Completes the title of the test, so it must be unique: Playwright refuses two tests with the
   * same title in a file.
   */
  name: string;
  /** Opens the editor of something that a colleague changes too. */
  open: (page: Page) => Promise<void>;
  /**
   * Presses the button that saves and closes. It must not wait for the editor to close, because a
   * refused save keeps it open.
   */
  done: (page: Page) => Promise<void>;
  /** After a lost answer, the app does not look by itself whether all is saved. */
  needsSecondPress?: true;
  /** Visible while the editor is open. */
  testId: string;
  /** What the colleague saves after the editor has opened; the device does not hear of it. */
  theirs: (colleague: Colleague, url: string) => Promise<unknown>;
  /**
   * Has to touch another value or another entry than theirs does; otherwise the platform could not
   * hold both changes in the end.
   */
  mine: (page: Page) => Promise<void>;
  /** The end of the address to which the editor saves. */
  path: RegExp;
  /** What the platform holds afterwards. */
  stored: (url: string) => Promise<unknown>;
  /**
   * Compared with toEqual, so matchers such as expect.objectContaining may stand in for parts of
   * the value.
   */
  expected: unknown;
}

async function openClient(page: Page) {
  await openTable(page, 'Clients');
  await recordForm(page).openRecord('Fielding & Rowe');
}

/**
 * isHidden answers at once and does not wait, so the page must have settled before this is called.
 */
async function openFieldList(page: Page) {
  // Its "Done" leads back to the menu of the record.
  if (await page.getByText('Modify Fields').isHidden()) {
    await openClient(page);
    await page.getByTestId('edit-record-menu').click();
  }
  await page.getByText('Modify Fields').click();
}

/**
 * Gives the table as it is at the time of the call. After a change it has to be called again.
 */
const clients = (url: string) => findTable(url, 'Clients');
const tasks = (url: string) => workOn(url, 'Tasks');

/**
 * Closing a sheet leads back to the list of settings, so on the second call there is nothing to
 * do. On the first, the check of the label makes sure that the settings opened next belong to this
 * view.
 */
async function openView(page: Page, label: string) {
  if (await page.getByTestId('Settings list').isVisible()) return;
  await openTable(page, 'Tasks');
  await openReport(page, label);
  await expect(page.getByTestId('grid-report-dropdown')).toContainText(label);
}

async function getList(url: string) {
  const projects = await workOn(url, 'Projects');
  return projects.getWidget('Studio Dashboard', 'Projects', 'list-view-widget');
}

async function openMenuOfSolution(page: Page) {
  if (await page.getByTestId('solution-menu').isVisible()) return;
  await openSolution(page);
  await openSolutionMenu(page);
}

/**
 * The values are a snapshot from the time of the call, while change writes to the platform and
 * leaves the snapshot as it is. The solution is found by its name, so this no longer works once a
 * test has renamed it.
 */
async function workOnSolution(url: string) {
  const { send, solution } = await colleagueAt(url);
  const { id } = await solution('Client Projects');
  const get = () =>
    send<{
      name: string;
      logo_color: string;
      logo_icon: string;
      description: { html: string };
      permissions: { owners: string[] };
    }>('GET', `solutions/${id}/`);
  return { ...(await get()), change: (values: object) => send('PATCH', `solutions/${id}/`, values) };
}

/** A task of the signed-in member, changed on another device. */
async function findOwnTask(url: string) {
  const { send } = await colleagueAt(url, 'demo@kavroplenx.test');
  const items = await send<{ id: string; title: string; priority: string }[]>('GET', 'my-work/unresolved/');
  // Found by a word of its title. The entry for tasks keeps that word in the new title, "My
  // quarterly party", so that the task is still found after the change.
  const task = items.find(({ title }) => title.includes('quarterly'))!;
  return { ...task, change: (values: object) => send('PATCH', `my-work/task/${task.id}/`, values) };
}

/**
 * The text of the guide is edited inside an iframe, which a locator of the page does not enter by
 * itself.
 */
const guideText = (page: Page) =>
  page.getByTestId('solution-guide').frameLocator('iframe').getByRole('textbox');

/**
 * Sheets can lie on top of each other. The last button belongs to the one on top.
 */
const closeSheet = (page: Page) => page.getByTestId('right-button-wrapper').last().click();

const editors: Editor[] = [
  {
    name: 'the settings of a field',
    // Saving the settings of a field leads back to the list of fields, so the second call finds
    // the list open and skips the way through a record.
    async open(page) {
      if (await page.getByTestId('modify-fields').isHidden()) await openFieldList(page);
      await page.getByTestId('modify-fields').getByText('Industry').click();
    },
    done: (page) => fieldSheet(page).save.click(),
    testId: 'create-field',
    // Choices are stored as one list, so the existing ones are sent along with the new one. The
    // editor in the browser still holds the list without it.
    async theirs(_colleague, url) {
      const table = await clients(url);
      const choices = table.getField('industry').params.choices as object[];
      await table.changeField('industry', { choices: [...choices, { label: 'Theirs', value: 'theirs' }] });
    },
    // The blanks are there on purpose: the platform is expected to hold "Branch" without them.
    mine: (page) => fieldSheet(page).name(' Branch '),
    path: /change_field\/$/,
    // The field is looked up by its slug, which stays the same when the label changes.
    async stored(url) {
      const { label, params } = (await clients(url)).getField('industry');
      return [label, (params.choices as { label: string }[]).at(-1)?.label];
    },
    expected: ['Branch', 'Theirs'],
  },
  {
    name: 'the order of the fields in a form',
    open: openFieldList,
    done: (page) => page.getByTestId('modify-fields').getByTestId('RightButton').click(),
    testId: 'modify-fields',
    // A section needs an entry in sections and a row that names it. Rows are pairs, so an empty
    // string fills the other half. Hiding "website" in the same call is a second change, which the
    // order saved by the member must not undo.
    async theirs(colleague, url) {
      const { id, layout } = await clients(url);
      const { fifty_fifty: pairs } = layout;
      const sections = [...pairs.sections, { slug: 'section__theirs', title: 'Theirs' }];
      const rows = [...pairs.rows, ['section__theirs', '']];
      const changed = { ...layout, hidden_fields: ['website'], fifty_fifty: { rows, sections } };
      await colleague.send('PATCH', `applications/${id}/`, { structure_layout: changed });
    },
    // The handle is moved by keyboard, so it needs the focus before the key is pressed.
    async mine(page) {
      await page.getByTestId('drag-Services').focus();
      await page.keyboard.press('Alt+ArrowUp');
    },
    path: /applications\/\w+\/$/,
    // Flattens the pairs and drops the empty halves: [['a', 'b'], ['section__theirs', '']] becomes
    // a, b, section__theirs. The order of two slugs and the last one can then be compared
    // directly.
    async stored(url) {
      const { fifty_fifty, hidden_fields } = (await clients(url)).layout;
      const slugs = fifty_fifty.rows.flat().filter(Boolean);
      return [slugs.indexOf('services') < slugs.indexOf('industry'), slugs.at(-1), hidden_fields];
    },
    expected: [true, 'section__theirs', ['website']],
  },
  {
    name: 'a section of a form',
    async open(page) {
      if (await page.getByTestId('edit-record-modal').isHidden()) await openClient(page);
      const sections = page.getByTestId(/^section-section__/);
      await sections.first().getByRole('button', { name: 'More options' }).click();
    },
    // Takes whichever of the two words the sheet shows. If both are there, the later one in the
    // page is pressed.
    done: (page) =>
      page
        .getByTestId('section-modal')
        .getByText(/Done|Cancel/)
        .last()
        .click(),
    testId: 'section-modal',
    // The title of a section and the hidden fields are parts of the same layout object. A save
    // that sent the layout as the editor first read it would show the hidden field again.
    async theirs(colleague, url) {
      const { id, layout } = await clients(url);
      await colleague.send('PATCH', `applications/${id}/`, {
        structure_layout: { ...layout, hidden_fields: ['website'] },
      });
    },
    mine: (page) => page.getByTestId('section-modal').getByTestId('change-name-input').fill('Mine'),
    path: /applications\/\w+\/$/,
    async stored(url) {
      const { fifty_fifty, hidden_fields } = (await clients(url)).layout;
      return [fifty_fifty.sections[0]?.title, hidden_fields];
    },
    expected: ['Mine', ['website']],
  },
  {
    name: 'the columns of a board',
    // On the second call the board is still open, and its button leads straight to the sheet.
    async open(page) {
      if (await page.getByTestId('kanban-add-column').isHidden()) {
        await openTable(page, 'Projects');
        await openReport(page, 'Project Board');
      }
      await page.getByTestId('kanban-add-column').click();
    },
    done: (page) => page.getByTestId('status-field-edit-modal').getByTestId('right-button-wrapper').click(),
    testId: 'status-field-edit-modal',
    // Both members add to the same list of choices here, so the two additions have to be merged
    // and not just two separate values kept.
    async theirs(_colleague, url) {
      const table = await findTable(url, 'Projects');
      const choices = table.getField('status').params.choices as object[];
      await table.changeField('status', { choices: [...choices, { label: 'Theirs', value: 'theirs' }] });
    },
    async mine(page) {
      const sheet = page.getByTestId('status-field-edit-modal');
      await sheet.getByText('Add new Status').click();
      await sheet.getByRole('textbox').last().fill('Mine');
    },
    path: /change_field\/$/,
    // Skips the four choices that the field has from the start and sorts the rest, because the
    // order of the two new ones is left open. A "Mine" stored twice would show up as a third
    // entry.
    async stored(url) {
      const { choices } = (await findTable(url, 'Projects')).getField('status').params;
      return (choices as { label: string }[])
        .map(({ label }) => label)
        .slice(4)
        .toSorted();
    },
    expected: ['Mine', 'Theirs'],
  },
  {
    name: 'the sort rules of a view',
    async open(page) {
      await openView(page, 'All Tasks');
      await openSetting(page, 'Sort');
    },
    done: closeSheet,
    testId: 'sort-field-button',
    // Appends a second rule and keeps the first. The member's sheet goes on showing one rule,
    // whose direction is then changed, and both rules have to be there in the end.
    async theirs(_colleague, url) {
      const { sortWindow } = await (await tasks(url)).getSettings('All Tasks');
      const sort = [...sortWindow!.sort, { field: 'priority', direction: 'asc' }];
      await (await tasks(url)).changeReport('All Tasks', { state: { sortWindow: { ...sortWindow, sort } } });
    },
    // Picks the last of the directions on offer, which is the descending one according to the
    // expected result.
    mine: (page) => page.getByTestId('sort-modal-field-container').getByRole('radio').last().click(),
    path: /reports\/\w+\//,
    stored: async (url) => (await (await tasks(url)).getSettings('All Tasks')).sortWindow?.sort,
    expected: [
      { field: 'due_date', direction: 'desc' },
      { field: 'priority', direction: 'asc' },
    ],
  },
  {
    name: 'the dates of a calendar',
    async open(page) {
      await openView(page, 'Task Calendar');
      await openSetting(page, 'By Date Fields');
    },
    done: closeSheet,
    testId: 'add-new-field',
    // Changes two things in one setting: the type of the calendar and the list of its dates. The
    // member's new colour belongs to the first date in that same list.
    async theirs(_colleague, url) {
      const { calendarFieldsWindow } = await (await tasks(url)).getSettings('Task Calendar');
      const created = { slug: 'first_created', color: { background: '#B7E3FB', font: '#2E3538' } };
      const fields = [...calendarFieldsWindow!.fields, created];
      const state = { calendarFieldsWindow: { ...calendarFieldsWindow, viewType: 'timeGrid', fields } };
      await (await tasks(url)).changeReport('Task Calendar', { state });
    },
    async mine(page) {
      await page.getByTestId('color-picker-button').first().click();
      await page.getByTestId('color-#0C41F3').click();
    },
    path: /reports\/\w+\//,
    // Reduces each date to its slug and background, so that one comparison covers the type, the
    // order of the dates and both colours.
    async stored(url) {
      const { calendarFieldsWindow } = await (await tasks(url)).getSettings('Task Calendar');
      const { fields, viewType } = calendarFieldsWindow!;
      return [viewType, ...fields.map(({ slug, color }) => [slug, color.background])];
    },
    expected: ['timeGrid', ['due_date', '#0C41F3'], ['first_created', '#B7E3FB']],
  },
  {
    name: 'a view',
    async open(page) {
      if (await page.getByTestId('report-list').isHidden()) {
        await openTable(page, 'Tasks');
        await openReportList(page);
      }
      await page.getByRole('button', { name: 'View Menu: Task Board' }).click();
    },
    done: closeSheet,
    testId: 'edit-report-modal',
    async theirs(_colleague, url) {
      await (await tasks(url)).changeReport('Task Board', { description: 'Theirs' });
    },
    // The name is not saved until done succeeds, so open still finds the view by its old name the
    // second time.
    mine: (page) => page.getByTestId('change-name-input').fill('Mine'),
    path: /reports\/\w+\//,
    // Looking the view up by its new name checks the member's change, and the description checks
    // the colleague's.
    stored: async (url) => (await (await tasks(url)).getReport('Mine')).description,
    expected: 'Theirs',
  },
  {
    name: 'a list in a dashboard',
    // The list may lie far down in the dashboard. The wheel acts on what is under the pointer, so
    // the pointer is put over the page before each step, until the button shows up.
    async open(page) {
      if (await page.getByTestId('Settings list').isHidden()) {
        await openDashboard(page);
        const list = page.getByTestId('header-settings-button');
        while (await list.isHidden()) {
          await page.mouse.move(200, 500);
          await page.mouse.wheel(0, 800);
        }
      }
      await openSetting(page, 'Fields to Display');
    },
    done: closeSheet,
    testId: 'label-available-fields',
    async theirs(_colleague, url) {
      const group = [{ field: 'status', direction: 'asc' }];
      await (await getList(url)).changeParams({ group_by_window: { group, collapsed: {} } });
    },
    // The press takes the field out: the expected result lists the visible fields without it.
    mine: (page) => page.getByTestId('field-itemBudget').click(),
    path: /dashboard\/widgets\/\w+\//,
    // The visible fields are compared within a larger object whose other keys may be anything,
    // while the grouping must match as a whole.
    async stored(url) {
      const { fields_window: fields, group_by_window: groups } = await (await getList(url)).getParams();
      return [fields, groups];
    },
    expected: [
      expect.objectContaining({ visible_fields: ['title', 'status', 'client', 'due_date'] }),
      { group: [{ field: 'status', direction: 'asc' }], collapsed: {} },
    ],
  },
  {
    name: 'the name of a solution',
    open: openMenuOfSolution,
    done: closeSheet,
    testId: 'solution-menu',
    theirs: async (_colleague, url) => (await workOnSolution(url)).change({ logo_icon: 'fan' }),
    mine: (page) => page.getByTestId('solution-menu').getByTestId('textinput').fill('Mine'),
    path: /solutions\/\w+\/$/,
    // Goes through the list of solutions, because workOnSolution looks for the old name. If the
    // rename was lost, the result is undefined and the comparison fails without an exception.
    async stored(url) {
      const { send } = await colleagueAt(url);
      const solutions = await send<{ name: string; logo_icon: string }[]>('GET', 'solutions/');
      return solutions.find(({ name }) => name === 'Mine')?.logo_icon;
    },
    expected: 'fan',
  },
  {
    name: 'the look of a solution',
    async open(page) {
      await openMenuOfSolution(page);
      await page.getByRole('button', { name: 'Icon' }).click();
    },
    done: closeSheet,
    testId: 'solution-look',
    // Icon and colour are chosen on the same sheet but stored as separate values, so saving the
    // colour must leave the colleague's icon alone.
    theirs: async (_colleague, url) => (await workOnSolution(url)).change({ logo_icon: 'fan' }),
    mine: (page) => page.getByTestId('solution-look').getByRole('radio', { name: '#17C4C4' }).click(),
    path: /solutions\/\w+\/$/,
    async stored(url) {
      const { logo_color, logo_icon } = await workOnSolution(url);
      return [logo_color, logo_icon];
    },
    expected: ['#17C4C4', 'fan'],
  },
  {
    name: 'the managers of a solution',
    async open(page) {
      await openMenuOfSolution(page);
      await page.getByRole('button', { name: /^Permissions/ }).click();
    },
    done: closeSheet,
    testId: 'solution-permission-modal',
    // Keeps just the first manager. If the member's sheet saved the list it had loaded, anyone
    // removed here would come back.
    async theirs(_colleague, url) {
      const { permissions, change } = await workOnSolution(url);
      await change({ permissions: { ...permissions, owners: permissions.owners.slice(0, 1) } });
    },
    // Adding somebody leads through two further sheets. Both must be closed in the end; otherwise
    // the press in done would not reach the sheet of permissions.
    async mine(page) {
      await page.getByTestId('chose-permission-modal').click();
      const managers = page.getByTestId('solution-managers');
      await managers.getByRole('button', { name: 'Add Managers' }).click();
      await page.getByTestId('addManagers').getByText('Sofia Marchetti').click();
      await closeSheet(page);
      await managers.getByText('Done').click();
      await expect(managers).toBeHidden();
    },
    path: /permissions\/$/,
    // Owners are stored as ids. They are turned into names through the list of members, and an
    // unknown id becomes undefined and fails the comparison.
    async stored(url) {
      const { send } = await colleagueAt(url);
      const people = await send<{ id: string; title: string }[]>('GET', 'members/bulk/');
      const { owners } = (await workOnSolution(url)).permissions;
      return owners.map((id) => people.find((person) => person.id === id)?.title);
    },
    expected: ['Alex Morgan', 'Sofia Marchetti'],
  },
  {
    name: 'the guide of a solution',
    // Waits for the focus, because the editor in the frame is not ready at once and keys pressed
    // too early would get lost.
    async open(page) {
      await openMenuOfSolution(page);
      await page.getByRole('button', { name: 'Solution Guide' }).click();
      await page.getByTestId('solution-guide').getByTestId('header-menu-button').click();
      await page.getByTestId('more-modal-edit-button').click();
      await expect(guideText(page)).toBeFocused();
    },
    done: (page) => page.getByTestId('solution-guide').getByText('Save').click(),
    testId: 'solution-guide',
    // The colleague adds a paragraph in front and the member one at the end, so the two texts have
    // to be merged around the part that neither has touched.
    async theirs(_colleague, url) {
      const { change, description } = await workOnSolution(url);
      await change({ description: { data: {}, html: `<p>Theirs</p>${description.html}` } });
    },
    async mine(page) {
      await guideText(page).press('ControlOrMeta+End');
      await page.keyboard.press('Enter');
      await page.keyboard.type('Mine');
    },
    path: /solutions\/\w+\/$/,
    // Each tag becomes a blank, so two or more blanks mark the border between paragraphs, while
    // words are one blank apart. "<p>Theirs</p><p>Mine</p>" becomes " Theirs  Mine ", and after
    // trimming and splitting, "Theirs" and "Mine".
    stored: async (url) =>
      (await workOnSolution(url)).description.html
        .replace(/<[^>]+>/g, ' ')
        .trim()
        .split(/ {2,}/),
    expected: ['Theirs', 'Everything we do for our clients, from the first call to the hand-over.', 'Mine'],
  },
  {
    name: 'a task',
    needsSecondPress: true,
    async open(page) {
      await page.getByRole('tab', { name: 'My Work' }).click();
      await page.getByTestId('my-work-item').filter({ hasText: 'quarterly' }).click();
    },
    done: (page) => page.getByTestId('task-modal').getByText('Save', { exact: true }).click(),
    testId: 'task-modal',
    // The change is made with the member's own account, as from another device, and not with the
    // colleague that the loop passes in.
    theirs: async (_colleague, url) => (await findOwnTask(url)).change({ priority: 'low' }),
    mine: (page) => page.getByTestId('field-title-input').fill('My quarterly party'),
    path: /my-work\/task\//,
    async stored(url) {
      const { title, priority } = await findOwnTask(url);
      return [title, priority];
    },
    expected: ['My quarterly party', 'low'],
  },
];

for (const editor of editors) {
  test(`two members change ${editor.name}`, async ({ page, platform, signIn }) => {
    // Pushes may be late or missed: nothing may depend on them.
    await page.routeWebSocket(/socket/, () => {});
    await closeExplanations(page);
    await signIn(page);
    const sheet = page.getByTestId(editor.testId);
    // Collects the body of each request to the editor's address that is not a GET, including those
    // refused or cut off below.
    const saves: unknown[] = [];
    // The route reads this at each request, so setting it between two presses decides what happens
    // to the next save.
    let failure: 'refused' | 'response lost' | undefined;
    await page.route(editor.path, async (route, request) => {
      // Reading goes on as usual. The failures below concern saving alone.
      if (request.method() === 'GET') return route.fallback();
      saves.push(request.postDataJSON());
      if (failure === 'refused') return route.fulfill({ status: 500 });
      if (!failure) return route.fallback();
      // The platform carries out the save, then the page gets a network error in place of the
      // answer. From the page, this looks the same as a save that did not arrive.
      await route.fetch();
      return route.abort();
    });

    await editor.open(page);
    await sheet.first().waitFor();
    await editor.done(page);
    await expect(sheet).toBeHidden();
    // An editor that saved without a change would write back what it loaded and could undo a
    // colleague's work.
    expect(saves, 'sent by an editor that was only looked at').toEqual([]);

    await editor.open(page);
    // The colleague saves after the editor has opened, so the editor holds values that are out of
    // date from here on.
    await editor.theirs(await colleagueAt(platform.url), platform.url);
    await editor.mine(page);
    // The refused save does not reach the platform. The editor has to stay open with what was
    // entered, because mine is not called again before the next press.
    failure = 'refused';
    await editor.done(page);
    await page.getByRole('alertdialog').getByRole('button').click();
    await expect(sheet).toBeVisible();
    // The connection is there, so the app usually finds out by itself that all is saved.
    failure = 'response lost';
    await editor.done(page);
    // The failure is lifted before the second press; otherwise that answer would be lost as well.
    // The first press has already been stored, so the second one repeats a save that the platform
    // knows.
    if (editor.needsSecondPress) {
      await page.getByRole('alertdialog').getByRole('button').click();
      failure = undefined;
      await editor.done(page);
    }
    await expect(sheet).toBeHidden();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    // Read straight from the platform. It shows that both changes are there and that the repeated
    // saves have added nothing twice.
    expect(await editor.stored(platform.url)).toEqual(editor.expected);
  });
}

const alert = (page: Page) => page.getByRole('alertdialog');

test('an editor closes when a colleague deletes its field, and says so', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Clients');
  const colleague = await colleagueAt(platform.url);
  const { id } = await colleague.table('Clients');
  const { sheet } = fieldSheet(page);
  // Waits for the sheet, so that the colleague's deletion falls into the time in which the
  // settings are open.
  const openSettings = async (label: string) => {
    await column(page, label).click();
    await page.getByTestId('column-modify').click();
    await sheet.waitFor();
  };
  await openSettings('Phone');
  await colleague.send('POST', `applications/${id}/delete_field/`, { slug: 'phone' });
  await expect(alert(page)).toContainText('Phone is no longer available');
  await alert(page).getByRole('button').click();
  await expect(sheet).toBeHidden();

  // The same rule holds for the menu of a column, before any settings have been opened.
  await column(page, 'Email').click();
  await page.getByTestId('column-menu').waitFor();
  await colleague.send('POST', `applications/${id}/delete_field/`, { slug: 'email' });
  await expect(alert(page)).toContainText('Email is no longer available');
  await alert(page).getByRole('button').click();
  await expect(page.getByTestId('column-menu')).toBeHidden();

  // Who deletes a field needs no word about it, even if the push message arrives before the response.
  await openSettings('Website');
  await page.getByTestId('field-more-button').click();
  await page.getByTestId('delete-field').click();
  // Set up before the deletion is confirmed. The platform deletes the field during route.fetch,
  // and the second that follows gives the push time to overtake the answer.
  await page.route(/delete_field/, async (route) => {
    const response = await route.fetch();
    await page.waitForTimeout(1000);
    await route.fulfill({ response });
  });
  await page.getByText('Yes, delete this field').click();
  await expect(sheet).toBeHidden();
  await expect(column(page, 'Website')).toHaveCount(0);
  await expect(alert(page)).toHaveCount(0);
});

test('new columns of a board never get into another field, when a colleague deletes or converts theirs', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await openReport(page, 'Task Board');
  const tasks = await findTable(platform.url, 'Tasks');
  const { send } = await colleagueAt(platform.url);
  const sheet = page.getByTestId('status-field-edit-modal');
  // Types a new column, has the field taken away by remove, and expects the notice and a closed
  // sheet. At the time of the change, the text is still unsaved.
  const expectNotice = async (label: string, add: string, remove: () => Promise<unknown>) => {
    await page.getByTestId('kanban-add-column').click();
    await sheet.getByText(add).click();
    await sheet.getByRole('textbox').last().fill('Mine');
    await remove();
    await expect(alert(page)).toContainText(`${label} is no longer available`);
    await alert(page).getByRole('button').click();
    await expect(sheet).toBeHidden();
  };
  // Converting the field to text counts as losing it, since a text field has no choices to which a
  // column could be added.
  await expectNotice('Status', 'Add new Status', () => tasks.changeField('status', {}, 'textfield'));
  // Builds on the case before: without "Status", the board has gone over to "Priority", and the
  // same button now opens the choices of that field.
  await expectNotice('Priority', 'Add new choice', () =>
    send('POST', `applications/${tasks.id}/delete_field/`, { slug: 'priority' }),
  );
});

for (const editor of ['the filter', 'the menu'] as const) {
  test(`a colleague deletes a view while ${editor} is open: the member reads it once, and is led out`, async ({
    page,
    platform,
    signIn,
  }) => {
    await signIn(page);
    await openTable(page, 'Tasks');
    const { deleteReport } = await tasks(platform.url);
    if (editor === 'the filter') {
      await openSetting(page, 'Filter');
      // Leaves an entry in the filter that the view can no longer take, since the view is deleted
      // next.
      await page.getByTestId('text-input').fill('sitemap');
    } else {
      await openReportList(page);
      await page.getByRole('button', { name: 'View Menu: All Tasks' }).click();
    }
    await deleteReport('All Tasks');
    await expect(alert(page)).toContainText('All Tasks is no longer available');
    // Leaves time for a second notice to arrive behind the first. Without the wait, the check
    // after the press could pass before it came.
    await page.waitForTimeout(1000);
    await alert(page).getByRole('button').click();
    await expect(alert(page)).toHaveCount(0);
    // Covers both cases of the loop in one check: neither the filter nor the menu may stay open.
    await expect(page.getByTestId('text-input').or(page.getByTestId('edit-report-modal'))).toHaveCount(0);
    await expect(page.getByTestId('Settings list')).toHaveCount(0);
    await expect(page.getByTestId('grid-report-dropdown')).not.toContainText('All Tasks');
  });
}

test('the copy of a view has what a colleague has changed; a refused one keeps its name', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  await openReportList(page);
  const { changeReport, getSettings } = await tasks(platform.url);
  // Changed while the member already has the list of views open, so a copy made from what the page
  // loaded earlier could lack this size.
  await changeReport('Task Board', { state: { cardSizeWindow: { size: 'l' } } });
  await page.getByRole('button', { name: 'View Menu: Task Board' }).click();
  await page.getByTestId('duplicate-report').click();
  const sheet = page.getByTestId('duplicate-report-modal');
  await sheet.getByTestId('change-name-input').fill('Mine');
  // The first attempt to store the copy fails. The sheet stays open with the name, and closing it
  // again sends the copy a second time.
  await platform.control('next', { path: 'reports/', method: 'POST', status: 500 });
  await closeSheet(page);
  await alert(page).getByRole('button').click();
  await expect(sheet.getByTestId('change-name-input')).toHaveValue('Mine');
  await closeSheet(page);
  await expect(sheet).toBeHidden();
  await expect(page.getByTestId('report-Mine')).toBeVisible();
  // The size comes from the colleague's change and the name from the member, so the copy was made
  // from the current view.
  expect((await getSettings('Mine')).cardSizeWindow).toEqual({ size: 'l' });
});

for (const [button, sheet] of [
  ['grid-report-dropdown', 'report-list'],
  ['header-menu-button', 'MenuContent'],
] as const) {
  test(`a colleague deletes the table behind its ${sheet}: the member reads it, and is led out`, async ({
    page,
    platform,
    signIn,
  }) => {
    await signIn(page);
    await openTable(page, 'Clients');
    await page.getByTestId(button).click();
    await page.getByTestId(sheet).waitFor();
    // Lets the requests of the opened sheet end first, so that the notice comes from the deletion
    // and not from a load that fails halfway.
    await finishLoading(page);
    const colleague = await colleagueAt(platform.url);
    await colleague.send('DELETE', `applications/${(await colleague.table('Clients')).id}/`);
    await expect(alert(page)).toContainText('Clients is no longer available');
    await alert(page).getByRole('button').click();
    await expect(page.getByTestId(sheet)).toHaveCount(0);
    // The member ends up in another table of the same solution and not on an empty screen.
    await expect(page.getByTestId('grid-report-dropdown')).toContainText('All Projects');
  });
}

for (const what of ['table', 'solution']) {
  test(`what was typed for a table stays when a colleague deletes the ${what}`, async ({
    page,
    platform,
    signIn,
  }) => {
    await signIn(page);
    await openTable(page, 'Clients');
    await page.getByTestId('add-new-record-icon').click();
    const form = recordForm(page);
    await form.typeInto('Company', 'recordtitlefield-modal-input', 'Typed');
    const colleague = await colleagueAt(platform.url);
    // Both are looked up before anything is deleted, so the branches below differ in one request
    // and nothing else.
    const [table, solution] = [await colleague.table('Clients'), await colleague.solution('Client Projects')];
    if (what === 'table') await colleague.send('DELETE', `applications/${table.id}/`);
    else await colleague.send('POST', `solutions/${solution.id}/mark_as_deleted/`);
    // The first notice comes from the deletion itself. The press of "Save" at the end of that
    // round brings the second one, because the table is gone. The form has to keep the typed title
    // both times.
    for (const _ of ['at once', 'after "Save"']) {
      await expect(alert(page)).toContainText('Clients is no longer available');
      await alert(page).getByRole('button').click();
      await expect(form.title).toHaveText('Typed');
      await form.save.click();
    }
  });
}

test('the menu of a table does not put back the name that a colleague has changed', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Clients');
  await page.getByTestId('footer-application-menu').click();
  await page.getByTestId('edit-application-Clients').click();
  const menu = page.getByTestId('edit-application-modal');
  const colleague = await colleagueAt(platform.url);
  const { id } = await colleague.table('Clients');
  await colleague.send('PATCH', `applications/${id}/`, { name: 'Customers' });
  // The open menu takes over the new name, since the member has not typed one.
  await expect(menu.getByTestId('edit-application-name')).toHaveValue('Customers');
  // Watching starts after the colleague's own change, so anything collected here was sent by
  // closing the menu.
  const changes = watchChanges(page, `applications/${id}/`);
  await menu.getByText('Done').click();
  await expect(menu).toBeHidden();
  expect(changes).toEqual([]);
});

test('the last table of a solution stays when colleagues delete the others before the confirmation', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  const remove = async (name: string) =>
    colleague.send('DELETE', `applications/${(await colleague.table(name)).id}/`);
  // Removed before the sign-in, so that two tables are left and one deletion more makes "Projects"
  // the last.
  await remove('Clients');
  await signIn(page);
  await openTable(page, 'Projects');
  const footer = page.getByTestId('footer-application');
  await page.getByTestId('footer-application-menu').click();
  await page.getByTestId('edit-application-Projects').click();
  await page.getByTestId('move-application').click();
  const sheet = page.getByTestId('move-application-modal');
  await sheet.getByText('Office & Hiring').click();
  await remove('Tasks');
  // The page must know that the other table is gone before "Done" is pressed, so that the press is
  // judged by the current number of tables.
  await expect(footer.getByText('Tasks')).toHaveCount(0);
  await sheet.getByText('Done').click();
  await expect(alert(page)).toContainText("You can't move a table when it's the only one left");
  await alert(page).getByRole('button').click();
  await sheet.getByText('Cancel').click();

  // A further table makes it possible to open the confirmation of the deletion. It is removed
  // again while that confirmation waits for an answer.
  const { id: solution } = await colleague.solution('Client Projects');
  const { id } = await colleague.send('POST', 'applications/', { name: 'Ideas', solution });
  await expect(footer.getByText('Ideas')).toBeVisible();
  await page.getByTestId('delete-application').click();
  await page.getByRole('menuitem', { name: 'Delete Table' }).waitFor();
  await colleague.send('DELETE', `applications/${id}/`);
  // The confirmation opened when there were two tables. The count has to be looked at again when
  // it is pressed, not just when it opens.
  await expect(footer.getByText('Ideas')).toHaveCount(0);
  await page.getByRole('menuitem', { name: 'Delete Table' }).click();
  await expect(alert(page)).toContainText("You can't delete a table when it's the only one left");
  await colleague.table('Projects');
});

test('the last view that all members see stays when a colleague deletes the others', async ({
  page,
  platform,
  signIn,
}) => {
  const colleague = await colleagueAt(platform.url);
  const me = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { id: application } = await colleague.table('Clients');
  // A private view of the member's own. It stays throughout the test, but must not count as one
  // that the others can still open.
  await me.send('POST', 'reports/', { application, label: 'My Clients', is_private: true });
  // Asked with the colleague's account, so the list holds what other members see, and the private
  // view is not expected in it.
  const listShared = () =>
    colleague.send<{ id: string; label: string }[]>('GET', `reports/?application=${application}`);
  const [last, ...others] = await listShared();
  await signIn(page);
  await openTable(page, 'Clients');
  await openReportList(page);
  await page.getByRole('button', { name: `View Menu: ${last!.label}` }).click();
  await page.getByTestId('delete-report').click();
  // The confirmation is open before the colleague deletes the other views, so it was offered while
  // there were still several.
  await page.getByRole('menuitem', { name: 'Delete View' }).waitFor();
  for (const { id } of others) await colleague.send('DELETE', `reports/${id}/`);
  // The button goes away once a single shared view is left. The confirmation that it opened is
  // still there, and pressing that has to be refused too.
  await expect(page.getByTestId('delete-report')).toHaveCount(0);
  await page.getByRole('menuitem', { name: 'Delete View' }).click();
  await expect(alert(page)).toContainText("You can't delete a view when it's the only one left");
  // One shared view is left on the platform, so the refusal was more than a message on the page.
  expect(await listShared()).toHaveLength(1);
});
