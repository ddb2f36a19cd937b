/*
 * Browser tests that go through the field sheet for nearly every field type, driven by tables of
 * data. Fields are put into Office Requests either directly through a TestMember or through the
 * sheet, and then opened from the Modify Fields list of a record's form. Two groups of tests prove
 * that looking at a field or renaming it leaves its other settings as stored, and the last one
 * proves that each default reaches a new record. Because many types share one test, steps carry
 * the type's name and soft checks let the remaining types run after a failure.
 */
import type { Locator, Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { typesWith } from '../../src/model/fields/fieldTypes.ts';
import { expect, test } from '../fixtures';
import { recordForm, watchChanges } from '../records/helpers';
import { chooseType, fieldSheet, openRequests } from './helpers';

/**
 * Builds the same text twice, as a document tree and as HTML, so a setting that keeps both forms
 * starts out consistent.
 */
const richText = (text: string) => ({
  data: { type: 'doc', content: [{ type: 'paragraph', content: [{ type: 'text', text }] }] },
  html: `<p>${text}</p>`,
});
/**
 * Midnight UTC of the given day: '2027-01-04' becomes '2027-01-04T00:00:00.000Z'.
 */
const day = (date: string) => ({ date: `${date}T00:00:00.000Z`, include_time: false });

/** Stored settings that an editor could damage: rounded, in another notation, or more than it shows. */
const storedSettings: { [type: string]: object } = {
  textfield: { default_value: 'Hello', max_length: 40, help_doc: richText('Say hello') },
  textareafield: { default_value: 'Two\nlines' },
  emailfield: { default_value: ['ann@example.com', 'bob@example.com'] },
  linkfield: { default_value: ['example.com', 'example.org'] },
  ipaddressfield: { default_value: [{ address: '192.0.2.10', country_code: 'US' }] },
  phonefield: { default_country: 'de' },
  numberfield: { default_value: '1234.567', precision: 2, include_labels: true, prefix: 'a', suffix: 'b' },
  currencyfield: { default_value: '-99.5', display_format: '0' },
  percentfield: { default_value: 12.5 },
  numbersliderfield: { default_value: '40' },
  percentcompletefield: { default_value: '30' },
  ratingfield: { default_value: 3, include_labels: true },
  yesnofield: { default_value: true, display_format: 'yes_no_toggle' },
  datefield: { default_value: 'now+5' },
  duedatefield: { default_value: '2027-03-04' },
  daterangefield: { default_value: { from_date: day('2027-01-04'), to_date: day('2027-01-08') } },
  timefield: { default_value: '14:30:00' },
  durationfield: { default_value: 4830 }, // shown as 1 hr 21 mins
  userfield: { default_value: ['a member'] },
  statusfield: { default_value: { value: 'in_progress', label: 'Named before', updated_on: null } },
  singleselectfield: { default_value: 'choice_2' },
  multipleselectfield: { default_value: ['choice_3', 'deleted', 'choice_1'] },
  tagsfield: { choices: [{ label: 'red', value: 'r' }], default_value: ['r'] },
  colorpickerfield: {
    default_value: [
      { name: '', value: '#3A86FF' },
      { name: 'Sea', value: '#3A86FF' },
    ],
  },
};
/**
 * These types have no entry in storedSettings and are tested with the standard settings from the
 * registry.
 */
const otherTypes = [
  'recordidfield',
  'votefield',
  'timetrackingfield',
  'filefield',
  'signaturefield',
  'fullnamefield',
  'subitemsfield',
  'firstcreatedfield',
  'lastupdatedfield',
];

/**
 * Signs in a member outside the browser, for preparing fields and reading them back quickly. The
 * table must exist, since the result of find is not checked.
 */
async function findRequests(url: string) {
  const member = await TestMember.signedIn({ url });
  const tables: { id: string; name: string; structure: { slug: string }[] }[] =
    await member.get('applications/');
  return { member, table: tables.find(({ name }) => name === 'Office Requests')! };
}

/**
 * Needs a page that is signed in. The way leads through a record's form, and the list stays usable
 * behind the sheet, so the tests open one field after another from it.
 */
async function openFieldList(page: Page) {
  await openRequests(page);
  await recordForm(page).openRecord('Bigger fridge');
  await page.getByTestId('edit-record-menu').click();
  await page.getByText('Modify Fields').click();
  return page.getByTestId('modify-fields');
}

test('looking at all settings of a field changes none of them', async ({ page, platform, signIn }) => {
  test.setTimeout(300_000);
  // The test as a whole gets minutes because it walks through dozens of sheets, while a single
  // action gets ten seconds, so a missing element fails soon and does not use up the whole budget.
  page.setDefaultTimeout(10_000);
  const { member, table } = await findRequests(platform.url);
  const registry = await member.get('fields-registry/');
  const types = [...Object.keys(storedSettings), ...otherTypes];
  for (const type of types) {
    // Standard settings come first and the special ones override them. For a type without special
    // ones, spreading undefined adds nothing.
    const field = {
      slug: `all_${type}`,
      label: `All ${type}`,
      field_type: type,
      params: { ...registry[type].params, ...storedSettings[type] },
    };
    await member.rest('POST', `applications/${table.id}/add_field_at/`, { field, field_position: {} });
  }
  await signIn(page);
  const list = await openFieldList(page);
  // Recording begins after all fields have been added, and it covers this page's requests alone.
  const changes = watchChanges(page, 'change_field');
  const dialogs = page.getByRole('dialog');
  const { sheet, save } = fieldSheet(page);

  // The last two are fields the table has from the start, so they need no preparation.
  const labels = [...types.map((type) => `All ${type}`), 'Request', 'Equipment'];
  for (const label of labels) {
    await test.step(label, async () => {
      await list.getByText(label, { exact: true }).click();
      await sheet.waitFor();
      const tabs = await sheet.getByRole('tab').all();
      // The pages of the tabs before stay in the document.
      let opened = 0;
      // A sheet without tabs still gets one round, with undefined in place of a tab, so that its
      // openers are pressed too.
      for (const tab of tabs.length > 0 ? tabs : [undefined]) {
        await tab?.click();
        const openers = await sheet.locator('[aria-haspopup=dialog]').all();
        // Skips the openers already pressed. If the first tab has 2 and the document holds 5 after
        // the second tab is opened, slice(2) leaves the 3 new ones. This relies on later pages
        // standing after earlier ones in the document.
        for (const opener of openers.slice(opened)) {
          opened += 1;
          // The sheet and the form behind it can be dialogs themselves, so the count is compared
          // with the one before the press and not with a fixed number.
          const count = await dialogs.count();
          await opener.click();
          await expect(dialogs).toHaveCount(count + 1);
          // Done is the stricter way out, since it confirms the value shown and could write back a
          // rounded or rewritten one. Escape serves dialogs that have no such button.
          const done = dialogs.last().getByTestId('right-button-wrapper');
          if (await done.isVisible()) await done.click();
          else await page.keyboard.press('Escape');
          await expect(dialogs).toHaveCount(count);
        }
      }
      await save.click();
      await expect(sheet).toBeHidden();
      // splice(0) returns the recorded changes and empties the same array that the watcher fills,
      // so a change is blamed on the field that caused it and not on the next one too.
      expect.soft(changes.splice(0), label).toEqual([]);
    });
  }
});

/** What a field cannot be without: its content, and what it is linked to. */
const neededSettings = [
  'choices',
  'nested',
  'structure',
  'visible_fields',
  'field_views',
  'linked_application',
];

// Declares two separate tests. The bare variant shows that the sheet copes with absent settings
// and does not quietly fill them in when it saves.
for (const isBare of [false, true]) {
  test(`a new name changes nothing else of a field ${isBare ? 'that lacks most settings' : 'with all settings'}`, async ({
    page,
    platform,
    signIn,
  }) => {
    test.setTimeout(200_000);
    page.setDefaultTimeout(10_000);
    const { member, table } = await findRequests(platform.url);
    const registry = await member.get('fields-registry/');
    // Each table has one title and one number. Calculated fields ask what they calculate before they can be saved.
    const others = ['recordtitlefield', 'autonumberfield', 'lookupfield', 'rollupfield'];
    // A type the registry does not know is left out, because reading its params would throw.
    const types = typesWith('isModifiable').filter((type) => registry[type] && !others.includes(type));
    // Fetches the table anew at each call, so the states before and after saving are both the
    // stored ones. The slug serves as the key because the label is what changes.
    const getField = async (type: string) => {
      const { structure } = await member.get(`applications/${table.id}/`);
      return structure.find(({ slug }: { slug: string }) => slug === `all_${type}`);
    };
    for (const type of types) {
      // For other types this is false, and spreading false adds nothing. The linked field points
      // back to its own table, so no second table is needed.
      const link = type === 'linkedrecordfield' && { linked_application: table.id };
      const field = {
        slug: `all_${type}`,
        label: `All ${type}`,
        field_type: type,
        params: { ...registry[type].params, ...link },
      };
      await member.rest('POST', `applications/${table.id}/add_field_at/`, { field, field_position: {} });
      // The complete field is added first, then read back and replaced by a reduced one. From
      // params with choices and ten other settings, only choices would remain, while the slug and
      // everything outside params stay as stored.
      if (!isBare) continue;
      const { params, ...stored } = await getField(type);
      const kept = Object.entries(params).filter(([setting]) => neededSettings.includes(setting));
      const bare = { ...stored, params: Object.fromEntries(kept) };
      await member.rest('PUT', `applications/${table.id}/change_field/`, bare);
    }
    await signIn(page);
    const list = await openFieldList(page);
    const { sheet, save, name } = fieldSheet(page);
    for (const type of types) {
      await test.step(type, async () => {
        const before = await getField(type);
        await list.getByText(`All ${type}`, { exact: true }).click();
        await sheet.waitFor();
        const defaults = sheet.getByRole('tab', { name: 'Defaults' });
        // Opening Defaults brings its editors onto the page, where one of them could put a value
        // of its own into the settings before the save.
        if (await defaults.isVisible()) await defaults.click();
        const label = `New ${type}`;
        await name(label);
        await save.click();
        await expect(sheet).toBeHidden();
        // A strict comparison of the whole field: a setting that was added, dropped or rewritten
        // fails here, and only the label may differ.
        expect.soft(await getField(type), type).toEqual({ ...before, label });
      });
    }
  });
}

test('the keyboard stays on the open page of the sheet', async ({ page, signIn }) => {
  await signIn(page);
  const list = await openFieldList(page);
  const { sheet } = fieldSheet(page);
  await list.getByText('Add New Field').click();
  await page.getByTestId('field-previewText').click();
  // Makes sure the Settings page has been rendered before leaving it. Its controls come before
  // those of Defaults, and Shift+Tab must pass over them and land on the tabs.
  await sheet.getByText('Require entries to be unique').waitFor();
  await sheet.getByRole('tab', { name: 'Defaults' }).click();
  await sheet.getByLabel('Default text', { exact: true }).click();
  await page.keyboard.press('Shift+Tab');
  await expect(sheet.getByRole('tab', { name: 'Help Text' })).toBeFocused();
});

/**
 * One row of the table that drives the last test. The type also builds the new field's label and
 * is the key under which results are compared, so each type may occur once. The optional prepare
 * runs before the Defaults tab is opened, choose runs after it, and value may be a matcher where
 * the exact value cannot be known beforehand.
 */
interface DefaultCase {
  /** The type's name in the list of types. */
  type: string;
  /** In the "Settings" tab of the new field. */
  prepare?: (page: Page, sheet: Locator) => Promise<unknown>;
  /** In its "Defaults" tab. */
  choose: (page: Page, sheet: Locator) => Promise<unknown>;
  /** The value in the next new record. */
  value: unknown;
}

/**
 * Returns a function in the shape that choose expects. The label must match exactly, in upper and
 * lower case too, which is why the rows below spell it differently.
 */
const typed = (label: string, text: string) => (_page: Page, sheet: Locator) =>
  sheet.getByLabel(label, { exact: true }).fill(text);

/** Opens a sheet, presses some of its texts, and "Done" if that has not closed it. */
const chosen =
  (opener: string, texts: string[], isDoneNeeded = false) =>
  async (page: Page, sheet: Locator) => {
    // The sheet may be a dialog too, so waiting for one more than before ensures that last() means
    // the newly opened one and that the texts are not looked for in the sheet.
    const dialogs = page.getByRole('dialog');
    const count = await dialogs.count();
    await sheet.getByTestId(opener).click();
    await expect(dialogs).toHaveCount(count + 1);
    const dialog = dialogs.last();
    // Pressed one after another, since the order can matter: for a date range, '10' sets the start
    // and '12' the end.
    for (const text of texts) await dialog.getByText(text, { exact: true }).click();
    if (isDoneNeeded) await dialog.getByTestId('right-button-wrapper').click();
  };

const nameChoice = (_page: Page, sheet: Locator) => sheet.getByTestId('choice-label').first().fill('First');

/** In the time zone of the member's profile, not of the browser. */
const today = new Date().toISOString().slice(0, 10);

/**
 * Values are those stored in the record, not the text that was typed: '12.' loses its point,
 * '1,234.56' loses its comma, and '1h 30m' becomes 5400 seconds. Some types store a string and
 * others a number, and the comparison tells them apart. The pattern /./ accepts any non-empty
 * string, for ids that are made up while the test runs.
 */
const defaultCases: DefaultCase[] = [
  { type: 'Text', choose: typed('Default text', 'Hello'), value: 'Hello' },
  { type: 'Text Area', choose: typed('Default Text', 'Two\nlines'), value: 'Two\nlines' },
  { type: 'Email', choose: typed('Default value', 'ann@example.com'), value: ['ann@example.com'] },
  { type: 'Link', choose: typed('Default value', 'example.com'), value: ['example.com'] },
  {
    type: 'IP Address',
    choose: typed('DEFAULT IP ADDRESS', '192.0.2.10'),
    value: [{ address: '192.0.2.10' }],
  },
  { type: 'Number', choose: typed('Default value', '12.'), value: '12' },
  { type: 'Currency', choose: typed('Default value', '1,234.56'), value: '1234.56' },
  { type: 'Percent', choose: typed('Default Percentage', '30'), value: '30' },
  { type: 'Number Slider', choose: typed('Default value', '40'), value: 40 },
  { type: 'Percent Complete', choose: typed('Default value', '50'), value: 50 },
  { type: 'Duration', choose: typed('Default Duration', '1h 30m'), value: 5400 },
  {
    type: 'Rating',
    // Picks 5, clears it and picks 3, to show that clearing does not get in the way of a later
    // choice. Waiting for the clear button to go makes sure the 5 has been dropped first.
    async choose(_page, sheet) {
      await sheet.getByTestId('rating-item-5').last().click();
      await sheet.getByTestId('clear-button').click();
      await expect(sheet.getByTestId('clear-button')).toBeHidden();
      await sheet.getByTestId('rating-item-3').last().click();
    },
    value: 3,
  },
  { type: 'Yes / No', choose: (_page, sheet) => sheet.getByTestId('yes-no-default').click(), value: true },
  {
    type: 'Date',
    choose: chosen('default-date-dropdown', ['Today'], true),
    value: { date: expect.stringContaining(today) },
  },
  {
    type: 'Due Date',
    choose: chosen('default-date-dropdown', ['Specific Date'], true),
    value: { to_date: { date: expect.stringContaining(today) } },
  },
  {
    type: 'Date Range',
    choose: chosen('default-date-range-dropdown', ['10', '12'], true),
    value: {
      from_date: { date: expect.stringContaining('-10T') },
      to_date: { date: expect.stringContaining('-12T') },
    },
  },
  { type: 'Time', choose: chosen('input-wrapper', [], true), value: expect.stringMatching(/T\d\d:\d\d/) },
  { type: 'Status', choose: chosen('status-default', ['Complete']), value: { value: 'complete' } },
  {
    type: 'Single Select',
    prepare: nameChoice,
    choose: chosen('single-select-default-field', ['First']),
    value: expect.stringMatching(/./),
  },
  {
    type: 'Multiple Select',
    prepare: nameChoice,
    choose: chosen('single-select-default-field', ['First'], true),
    value: [expect.stringMatching(/./)],
  },
  {
    type: 'Tag',
    // The tag has to exist in the settings before the Defaults tab can offer it.
    async prepare(_page, sheet) {
      await sheet.getByText('Add New Tag').click();
      await sheet.getByRole('textbox').last().fill('red');
    },
    async choose(page, sheet) {
      await sheet.getByText('Add Tag').click();
      await page.getByTestId('choose-tag-modal').getByRole('checkbox', { name: 'red' }).click();
      await page.getByTestId('choose-tag-modal').getByText('Done').click();
    },
    value: [expect.stringMatching(/./)],
  },
  {
    type: 'Assigned To',
    choose: chosen('single-select-defaults-container', ['Record Creator'], true),
    value: [expect.stringMatching(/./)],
  },
  {
    type: 'Color Picker',
    async choose(page, sheet) {
      await sheet.getByText('Add Color').click();
      await page.getByTestId('custom-color-name').fill('Sea');
      await page.getByTestId('RightButton').last().click();
    },
    value: [{ name: 'Sea' }],
  },
  {
    type: 'Checklist',
    async choose(page, sheet) {
      await sheet.getByText('Add New Item').click();
      // The test id may be on the frame itself or on an element around it, and the selector
      // accepts both.
      const editor = page.frameLocator(
        '[data-testid="focused-rich-editor"] iframe, iframe[data-testid="focused-rich-editor"]',
      );
      await expect(editor.getByRole('textbox')).toBeFocused();
      // The line break starts a second item, which is why two are expected in the record. Typing
      // waits for the focus, or the first letters could be lost.
      await editor.getByRole('textbox').pressSequentially('Call back\nWrite');
      // A wrong turn loses nothing.
      await chooseType(page, 'Text');
      await chooseType(page, 'Checklist');
    },
    value: {
      total_items: 2,
      items: ['Call back', 'Write'].map((text) => ({ content: { html: expect.stringContaining(text) } })),
    },
  },
  {
    type: 'KavroDoc',
    async choose(page, sheet) {
      await sheet.getByTestId('default-button').click();
      const editor = page.getByTestId('kavro-doc-editor-modal');
      // The click inside the frame gives its editable area the focus, and the keyboard of the page
      // then types into it.
      await editor.locator('iframe').contentFrame().locator('[contenteditable]').click();
      await page.keyboard.type('Agenda');
      await editor.getByTestId('RightButton').click();
      await expect(editor).toBeHidden();
    },
    value: { html: expect.stringContaining('Agenda') },
  },
];

test('the default value of every type is in the next new record', async ({ page, platform, signIn }) => {
  test.setTimeout(300_000);
  page.setDefaultTimeout(10_000);
  const { member, table } = await findRequests(platform.url);
  await signIn(page);
  const list = await openFieldList(page);
  const { sheet, save, name } = fieldSheet(page);

  // All fields are created before the one record that checks them, so a single new record has to
  // carry every default at once.
  for (const { type, prepare, choose } of defaultCases) {
    await test.step(type, async () => {
      await list.getByText('Add New Field').click();
      await page.getByTestId(`field-preview${type}`).click();
      await name(`New ${type}`);
      await prepare?.(page, sheet);
      await sheet.getByRole('tab', { name: 'Defaults' }).click();
      await choose(page, sheet);
      await save.click();
      await expect(sheet).toBeHidden();
    });
  }
  // Loading the page afresh closes the form and the field list, and the new record starts from the
  // stored fields, not from what the page remembered.
  await page.goto(platform.url);
  await openRequests(page);
  await page.getByTestId('add-new-record-icon').click();
  const form = recordForm(page);
  // Only the title is typed. Whatever else the record holds must have come from the defaults, and
  // the title is what finds it again below.
  await form.typeInto('Request', 'recordtitlefield-modal-input', 'All by default');
  await form.save.click();
  await expect(form.fields).toBeHidden();

  const { structure } = await member.get(`applications/${table.id}/`);
  const { body } = await member.rest('POST', `applications/${table.id}/records/list/?offset=0&limit=0`);
  const record = body.items.find(({ title }: { title: string }) => title === 'All by default');
  // Slugs are given out on creation, so each one is looked up by its label. If a field is missing,
  // its value is undefined and the comparison names the type, where a plain property access would
  // throw.
  const values = defaultCases.map(({ type }) => {
    const field = structure.find(({ label }: { label: string }) => label === `New ${type}`);
    return [type, record[field?.slug]];
  });
  // Both sides become objects keyed by type, so one failed comparison lists all the types that
  // differ. Properties beyond those in the table are ignored.
  expect(Object.fromEntries(values)).toMatchObject(
    Object.fromEntries(defaultCases.map(({ type, value }) => [type, value])),
  );
});
