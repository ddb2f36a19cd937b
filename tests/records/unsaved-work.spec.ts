/*
 * Puts half-finished entries through whatever could lose them and checks that they are still
 * there. One table of editors drives a shared test: an entry opens its editor, types something and
 * hands back locators, and the test body then leaves, reloads, fails requests and ends the session
 * around them. A second table takes some of those entries by name and counts what the server
 * stores after an outage. The tests after that follow single sheets of a record form step by step.
 * Faults are set before the press that sends the request and cleared before the next stage,
 * because a leftover fault would hit the wrong step.
 */
import type { Locator, Page } from '@playwright/test';
import {
  closeExplanation,
  expect,
  finishSaving,
  openSolutionMenu,
  pressToClose,
  pressUntilGone,
  test,
} from '../fixtures';
import { colleagueAt } from '../live/helpers';
import { openSetting } from '../reports/helpers';
import { findTable, openTable, recordForm } from './helpers';

/**
 * The same title is pressed in the table and looked up through findRecord, so both sides have to
 * mean the same record.
 */
const TASK = 'Visual direction, two routes';

/**
 * Leaves the uppermost sheet by pressing the backdrop around it. Editors without a `leave` of
 * their own are left this way.
 */
async function pressBeside(page: Page) {
  // Right after opening, a press counts as the second one of a double click.
  await page.waitForTimeout(600);
  // With sheets on top of each other there are several backdrops. The last one in the document is
  // taken.
  const backdrop = page.getByTestId(/^(modal|sheet)-backdrop$/).last();
  // Without a position the press would go to the middle of the backdrop, where the sheet itself
  // can lie. Five pixels from the corner stays clear of it.
  await backdrop.click({ position: { x: 5, y: 5 } });
}

/**
 * What the shared test needs to know about one editor. Both locators are used again after dialogs,
 * failed requests and a new sign-in, so they have to describe the element in a way that still fits
 * then.
 */
interface Editor {
  /** Part of the address to which it is saved. */
  path: string;
  /** How to leave it other than by its own buttons; without it, a press beside the sheet. */
  leave?: (page: Page) => Promise<void>;
  /** Opens it and enters something. Returns what shows the entry, and the button that saves it. */
  enter: (page: Page) => Promise<{ entered: Locator; text: string; save: Locator }>;
  /** The sheet that follows; without it, the editor closes when it is saved. */
  next?: string;
}

const escape = (page: Page) => page.keyboard.press('Escape');

/**
 * The way to the menu from which both a team and an invitation start; `item` is the visible text
 * of the menu entry. The explanation is closed before the button behind the menu is pressed.
 */
async function openDirectoryMenu(page: Page, item: string) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Member Directory').click();
  await closeExplanation(page);
  await page.getByTestId('invite-button').click();
  await page.getByText(item).click();
}

/**
 * Returns the menu, so that a caller can search inside it. The permissions editor goes on from the
 * page instead and ignores the result.
 */
async function openMenuOfSolution(page: Page) {
  await openTable(page, 'Tasks');
  return openSolutionMenu(page);
}

/**
 * The keys become part of the test titles, and `created` below finds its editors by the same keys,
 * so a renamed key has to change in both places. A `path` is matched by the platform to decide
 * which requests fail.
 */
const editors: { [name: string]: Editor } = {
  'a record': {
    path: '/records/',
    async enter(page) {
      await openTable(page, 'Tasks');
      const form = recordForm(page);
      await form.openRecord(TASK);
      await form.typeInto('Task', 'recordtitlefield-modal-input', 'Three routes');
      // The entry is read from the title in the form, not from the field in which it was typed, as
      // that field belongs to a sheet of its own.
      return { entered: form.title, text: 'Three routes', save: form.save };
    },
  },
  'a new record': {
    path: '/records/',
    async enter(page) {
      await openTable(page, 'Tasks');
      await page.getByTestId('add-new-record-icon').click();
      const form = recordForm(page);
      // The count for new records in `created` looks for exactly this title.
      await form.typeInto('Task', 'recordtitlefield-modal-input', 'Three routes');
      return { entered: form.title, text: 'Three routes', save: form.save };
    },
  },
  'a task': {
    path: 'my-work/task/',
    async enter(page) {
      await page.getByRole('tab', { name: 'My Work' }).click();
      await closeExplanation(page);
      await page.getByTestId('my-work-add').click();
      const entered = page.getByTestId('field-title-input');
      // `created` filters the stored tasks by this same text, so the two have to change together.
      await entered.fill('Call the harbour office');
      return { entered, text: 'Call the harbour office', save: page.getByText('Add Task') };
    },
  },
  'a comment': {
    path: 'comments/',
    // The page in the sheet has the focus and takes the keys.
    leave: (page) => page.getByTestId('comment-editor').getByText('Cancel').click(),
    async enter(page) {
      await openTable(page, 'Tasks');
      await recordForm(page).openRecord(TASK);
      await page.getByRole('button', { name: /^Comments/ }).click();
      await closeExplanation(page);
      await page.getByTestId('new-comment').click();
      const sheet = page.getByTestId('comment-editor');
      // The text box lives in a document of its own inside the sheet, so it is reached through the
      // frame.
      const entered = sheet.locator('iframe').contentFrame().getByRole('textbox');
      // Keys go to whatever has the focus at that moment. Without this wait the first letters
      // could end up outside the text box.
      await expect(entered).toBeFocused();
      await page.keyboard.type('A long thought');
      return { entered, text: 'A long thought', save: sheet.getByTestId('RightButton') };
    },
  },
  'a field with its choices': {
    path: 'add_field_at',
    async enter(page) {
      await openTable(page, 'Tasks');
      await page.getByTestId('grid-new-record-icon').click();
      await page.getByTestId('field-previewStatus').click();
      const sheet = page.getByTestId('create-field');
      await sheet.getByText('Add New Status').click();
      // A locator is evaluated anew at each use, so `last()` finds the choice that was just added
      // behind the existing ones.
      const entered = sheet.getByTestId('choice-label').last();
      await entered.fill('Rejected');
      return { entered, text: 'Rejected', save: sheet.getByRole('button', { name: 'Save' }) };
    },
  },
  'a filter': {
    path: 'reports/',
    async enter(page) {
      await openTable(page, 'Tasks');
      await openSetting(page, 'Filter');
      const entered = page.getByTestId('text-input');
      await entered.fill('sitemap');
      return {
        entered,
        text: 'sitemap',
        save: page.getByRole('dialog', { name: 'Filter' }).getByText('Done'),
      };
    },
  },
  'personal information': {
    path: 'users/me/',
    // Several pages can each have a back button in the document; the last one is pressed.
    leave: (page) => page.getByTestId('navigation-back').last().click(),
    async enter(page) {
      await page.getByRole('tab', { name: 'More' }).click();
      await page.getByTestId('solutions-more-header').click();
      await page.getByTestId('user-profile.items.personal-info').click();
      const entered = page.getByTestId('title-text-form-input');
      await entered.fill('Partner');
      return { entered, text: 'Partner', save: page.getByTestId('header-save') };
    },
  },
  'a team': {
    path: 'check_uniqueness',
    leave: escape,
    next: 'team-members-settings',
    // Saving leads on to the sheet in `next` instead of closing for good, so the test ends by
    // waiting for that sheet.
    async enter(page) {
      await openDirectoryMenu(page, 'Create New Team');
      const entered = page.getByTestId('team-name-text-input');
      await entered.fill('Night Shift');
      return {
        entered,
        text: 'Night Shift',
        save: page.getByTestId('add-team-modal').getByTestId('RightButton'),
      };
    },
  },
  'an invitation': {
    path: 'invite/',
    leave: escape,
    // Only the address is compared afterwards. Role and type are chosen so that the invitation is
    // filled in when it is sent.
    async enter(page) {
      await openDirectoryMenu(page, 'Invite New Members');
      const entered = page.getByTestId('invite-email-input');
      await entered.fill('robin@example.com');
      await page.getByTestId('invite-role').click();
      await pressToClose(page.getByRole('radio', { name: 'General Access' }));
      await page.getByTestId('invite-type').click();
      await pressToClose(page.getByRole('radio', { name: 'Employee' }));
      return { entered, text: 'robin@example.com', save: page.getByText('Send Invite') };
    },
  },
  'the name of a solution': {
    path: 'solutions/',
    async enter(page) {
      const menu = await openMenuOfSolution(page);
      const entered = menu.getByTestId('textinput');
      await entered.fill('Customer Work');
      return { entered, text: 'Customer Work', save: menu.getByRole('button', { name: 'Done' }) };
    },
  },
  permissions: {
    path: 'permissions/',
    leave: escape,
    async enter(page) {
      await openMenuOfSolution(page);
      await page.getByRole('button', { name: /^Permissions/ }).click();
      await closeExplanation(page);
      const sheet = page.getByTestId('solution-permission-modal');
      // This element both opens the choice and shows its result, so the entry is a chosen label
      // here and not typed text.
      const entered = sheet.getByTestId('permission-level');
      await entered.click();
      await pressToClose(page.getByRole('radio', { name: 'Private to me' }));
      return { entered, text: 'Private to me', save: sheet.getByText('Done') };
    },
  },
};

// One test for each editor, with a press beside the sheet as the default way to leave. The stages
// build on each other: the entry is made once and has to come through all of them without being
// typed again.
for (const [name, { path, leave = pressBeside, enter, next }] of Object.entries(editors)) {
  test(`${name} is not lost by leaving, a reload, a failed request or the end of the session`, async ({
    page,
    platform,
    signIn,
    logIn,
  }) => {
    await signIn(page);
    const { entered, text, save } = await enter(page);
    // An input gives its value; for other elements `inputValue` rejects and the text content is
    // read instead, with an empty string for null. It polls because the entry can reappear a
    // moment later, and it accepts text around the entry.
    const expectEntry = () =>
      expect
        .poll(async () => (await entered.inputValue().catch(() => entered.textContent())) ?? '')
        .toContain(text);
    const dialog = page.getByRole('alertdialog');

    await leave(page);
    // Some editors ask in a dialog and others in a menu, and either is accepted. The exact match
    // keeps longer texts that contain the word out of it.
    const question = dialog.or(page.getByRole('menu'));
    await question.getByText('Cancel', { exact: true }).click();
    await expectEntry();

    // The wait starts before the reload is asked for, otherwise the dialog could come and go
    // unnoticed.
    const reload = page.waitForEvent('dialog');
    // Not awaited, because the page may not answer until the dialog has been dealt with, and that
    // happens only in the next line.
    void page.evaluate(() => location.reload());
    await (await reload).dismiss();

    // First the request is answered with a 500, then its connection is cut. For a task, the first
    // round sends `{ path: 'my-work/task/', status: 500, times: 9 }`. Nine times leaves room for
    // repeated attempts, which would otherwise succeed before the dialog appears.
    for (const failure of [{ status: 500 }, { cut: true }]) {
      await platform.control('next', { path, ...failure, times: 9 });
      await save.click();
      await dialog.getByRole('button').last().click();
      // Drops what is left of the nine failures, so that they do not reach into the next round or
      // the sign-in.
      await platform.control('clear');
      await finishSaving(page);
      await expectEntry();
    }

    // From here on the next request finds no valid session. The dialog has to lead to the sign-in,
    // and the entry has to be there again afterwards.
    await platform.control('expire-sessions');
    await save.click();
    await dialog.getByRole('button').click();
    await logIn(page, 'demo@kavroplenx.test');
    // Until then, it lies below the sign-in.
    await entered.waitFor();
    await expectEntry();
    // An editor without a following sheet is done when its save button has disappeared. With one,
    // a single press has to bring up that sheet.
    if (!next) return pressUntilGone(save);
    await save.click();
    await page.getByTestId(next).waitFor();
  });
}

/**
 * The editors that create something which could be stored twice. Here `path` is a pattern for
 * requests intercepted in the browser, unlike the text given to the platform above, and `count`
 * asks the server how many copies exist.
 */
const created: { [name: string]: { path: RegExp; count: (url: string) => Promise<number> } } = {
  'a new record': {
    path: /\/records\/\?partial/,
    count: async (url) => (await findTable(url, 'Tasks')).countRecords('Three routes'),
  },
  'a task': {
    path: /my-work\/task\/$/,
    async count(url) {
      const { send } = await colleagueAt(url, 'demo@kavroplenx.test');
      const items = await send<{ title: string }[]>('GET', 'my-work/unresolved/');
      return items.filter(({ title }) => title === 'Call the harbour office').length;
    },
  },
  'a comment': {
    path: /comments\/$/,
    async count(url) {
      // Comments are listed by record, so the id has to be found first.
      const { id } = await (await findTable(url, 'Tasks')).findRecord(TASK);
      const { send } = await colleagueAt(url);
      const { results } = await send<{ results: object[] }>('GET', `comments/?record=${id}`);
      // The quotation marks are part of the search, so some string in the comment has to be
      // exactly this text, at whatever depth it lies. `{"text":"A long thought"}` counts, while
      // `{"text":"A long thought indeed"}` does not.
      return results.filter((comment) => JSON.stringify(comment).includes('"A long thought"')).length;
    },
  },
};

for (const [name, { path, count }] of Object.entries(created)) {
  test(`${name} exists once, also when it is saved again after an outage`, async ({
    page,
    platform,
    signIn,
  }) => {
    await signIn(page);
    const { save } = await editors[name]!.enter(page);
    // Counted before the first save, so that copies which already existed do not matter.
    const before = await count(platform.url);
    // In the first round the request never reaches the server. In the second it is carried out,
    // but the browser sees a failure all the same. Starting from 0 copies, there are 0 after the
    // first round and 1 after the second, and the final save has to leave it at 1.
    for (const isStored of [false, true]) {
      // Only the first matching request is intercepted. The platform goes offline before that
      // request is aborted, so an immediate repeat fails too and the dialog has to appear.
      await page.route(
        path,
        async (route) => {
          if (isStored) await route.fetch();
          await platform.control('offline');
          await route.abort();
        },
        { times: 1 },
      );
      await save.click();
      await page.getByRole('alertdialog').getByRole('button').last().click();
      await platform.control('clear');
    }
    await pressUntilGone(save);
    // One more than before: two would mean that the repeated save had created a second copy, and
    // none that the entry was lost.
    expect(await count(platform.url)).toBe(before + 1);
  });
}

/** Closing asks first; "Cancel" keeps everything. */
async function expectQuestion(page: Page, question: 'alertdialog' | 'menu') {
  await pressBeside(page);
  if (question === 'menu') await page.getByRole('menuitem', { name: 'Cancel' }).click();
  else await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
}

// Goes through three sheets of one record, each of which holds something not yet taken over into
// the form. Each time the question is answered with "Cancel", and the work then continues where it
// was.
test('a press beside time logs, a checklist or a sub-item asks before they are dropped', async ({
  page,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  // Nobody has logged time for it.
  await form.openRecord('Write the home page copy');

  await form.field('Time Spent').click();
  await page.getByTestId('duration-input').fill('1h');
  await page.getByTestId('save-time-log').click();
  await form.field('Time Spent').click();
  await page.getByText('Add Time Log').click();
  await page.getByTestId('duration-input').fill('2h');
  // At this point 1h is logged and 2h only typed. Saving after the question has to give 3h, which
  // shows that neither part was dropped.
  await expectQuestion(page, 'alertdialog');
  await page.getByTestId('save-time-log').click();
  await expect(page.getByTestId('total-time')).toHaveText('3h');
  // Asked once more, because the logs are in the list but the sheet itself has not been confirmed
  // with `done`.
  await expectQuestion(page, 'alertdialog');
  await expect(page.getByTestId('total-time')).toHaveText('3h');
  await form.done();

  const checklist = page.getByTestId('checklist-edit-modal');
  await form.field('Checklist').click();
  await checklist.getByRole('checkbox').last().click();
  await expectQuestion(page, 'alertdialog');
  await form.done();
  await expect(checklist).toBeHidden();

  const item = page.getByTestId('sub-item-edit');
  await page.getByTestId('add-sub-items-plus').click();
  await item.getByText('Name', { exact: true }).click();
  await page.getByTestId('textfield-modal-input').fill('Invitation');
  await page.getByTestId('textfield-modal-input').press('Enter');
  await expect(item.getByText('Invitation')).toBeVisible();
  // A sub-item asks with a menu, not with a dialog as the two sheets before it do.
  await expectQuestion(page, 'menu');
  await item.getByText('Add', { exact: true }).click();
  await expect(form.fields.getByText('Invitation').first()).toBeVisible();
});

// Someone changes a checklist and opens a profile from it, which hides the checklist. Meanwhile a
// colleague adds an item. Back in the checklist, the own changes have to be there, and after
// saving the colleague's item as well.
test('a checklist keeps its changes and those of colleagues while a profile is open above it', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Tasks');
  await signIn(page);
  await openTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord(TASK);
  const checklist = page.getByTestId('checklist-edit-modal');
  const lastItem = checklist.getByRole('checkbox').last();
  await form.field('Checklist').click();
  // The press that follows toggles the item, so it has to start unchecked for the later checks to
  // mean anything.
  await expect(lastItem).not.toBeChecked();
  await lastItem.click();
  await checklist.getByTestId('unassign-button').first().click();
  const members = page.getByTestId('members-list-modal');
  await members.getByRole('button', { name: 'Priya Raman' }).click();
  await page.getByTestId('user-profile-preview').waitFor();
  await expect(checklist).toBeHidden();
  // The checklist is hidden now, yet its changes still have to hold up a reload.
  const reload = page.waitForEvent('dialog');
  void page.evaluate(() => location.reload());
  await (await reload).dismiss();
  const { id: record, checklist: stored } = await table.findRecord(TASK);
  const theirs = { id: 'theirs', content: { html: '<p>Theirs</p>' }, completed: false };
  // The stored items do not contain the unsaved changes of this page. The colleague sends the
  // whole list: with three stored items it would be four, the new one last.
  const items = [...(stored as { items: object[] }).items, theirs];
  await platform.control('change', {
    email: 'priya.raman@kavroplenx.test',
    application: table.id,
    record,
    values: { checklist: { items } },
  });
  // Attached, not visible, because the form lies under the profile. Waiting here makes sure that
  // the colleague's change has arrived before the checklist comes back.
  await expect(form.fields.getByText('Theirs')).toBeAttached();
  await page.goBack();
  await members.getByText('Marcus Okafor').click();
  await pressToClose(members.getByTestId('RightButton'));
  await expect(checklist.getByTestId('unassign-button').first()).toContainText('Marcus');
  await expect(lastItem).toBeChecked();
  await form.done();
  await expect(checklist).toBeHidden();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // Opened again after saving, the form shows whether the save has overwritten the colleague's
  // item.
  await form.openRecord(TASK);
  await expect(form.fields.getByText('Theirs')).toBeVisible();

  // Closed without saving, it starts anew.
  await form.field('Checklist').click();
  await lastItem.click();
  await checklist.getByText('Cancel', { exact: true }).click();
  await expect(checklist).toBeHidden();
  await form.field('Checklist').click();
  await expect(lastItem).not.toBeChecked();
  // `dispatchEvent` returns false when a listener has called `preventDefault`, so true means that
  // nothing holds up a reload any more. An event made by script opens no dialog.
  const mayReload = () => window.dispatchEvent(new Event('beforeunload', { cancelable: true }));
  expect(await page.evaluate(mayReload)).toBe(true);
});

// The second press must not fall on something that closes the form which the first one has opened.
test('a double click opens a record and leaves it open', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1180, height: 820 });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await page.getByText('Annual report', { exact: true }).first().hover();
  // Not with "click", which waits until the address has changed.
  await page.mouse.down();
  await page.mouse.up();
  // A short pause between two full presses, as in a double click by hand.
  await page.waitForTimeout(150);
  await page.mouse.down();
  await page.mouse.up();
  await form.title.waitFor();
  // Gives a form that closes with a delay the time to do so, before the title is checked.
  await page.waitForTimeout(600);
  await expect(form.title).toHaveText('Annual report');
  // On a slow phone, a press on another row can arrive before the form covers it.
  await page.getByText('Patient portal', { exact: true }).first().dispatchEvent('click');
  await expect(form.title).toHaveText('Patient portal');
});
