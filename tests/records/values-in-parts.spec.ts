/*
 * Changes record fields whose values consist of several parts, and checks both what the page sends
 * and what the server has stored. The tests work through the record form: `done` confirms the
 * sheet of one field, and only `save` sends the record. Where the content of the request matters,
 * watching starts after the record is open and before the first change. Two tests let a colleague
 * store a value before the sign-in, so that the page meets it as existing data.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../fixtures';
import { findTable, openTable, recordForm, watchChanges, reloadTable } from './helpers';

/**
 * Draws one stroke that rises and then falls across the middle of the pad. With a pad at x 100 and
 * y 200 that is 300 high, it runs from (160, 350) over (260, 230) to (360, 470). The pad has to be
 * more than 260 pixels wide for the stroke to end inside it.
 */
async function drawLine(page: Page) {
  // The result is null when the pad is not visible, and without a position there is nowhere to
  // draw.
  const pad = await page.getByTestId('signature-pad').boundingBox();
  if (!pad) throw new Error('There is nothing to draw on');
  const middle = pad.y + pad.height / 2;
  await page.mouse.move(pad.x + 60, middle);
  await page.mouse.down();
  // The steps send moves in between, so that the pad receives a series of points and not just the
  // end of the line.
  await page.mouse.move(pad.x + 160, middle - 120, { steps: 8 });
  // Below the signature line.
  await page.mouse.move(pad.x + 260, middle + 120, { steps: 8 });
  await page.mouse.up();
}

test('names, addresses, colours and signatures are saved and read back', async ({
  page,
  platform,
  signIn,
}) => {
  // Reads the stored record from the server, independently of what the page shows.
  const table = await findTable(platform.url, 'Clients');
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Fielding & Rowe');
  // Started before the first change, so that a request sent too early, by confirming a single
  // field, would be counted as well.
  const changes = watchChanges(page, '/records/');

  await page.getByTestId('record-full-name').click();
  await page.getByTestId('title-component').click();
  await page.getByRole('radio', { name: 'Dr.' }).click();
  await page.getByTestId('last-name').fill('Rowe-Fielding');
  await form.done();
  await expect(form.fields.getByText('Dr. Amelia Rowe-Fielding')).toBeVisible();

  // The coordinates of a typed address are unknown, so the map disappears.
  await form.fields.getByText('14 Clerkenwell Green').click();
  await page.getByTestId('location_city-autocomplete-input').fill('Dublin');
  await page.getByRole('button', { name: /^COUNTRY/ }).click();
  // The country is searched for by a number here, not by its name, and still has to be offered.
  await page.getByPlaceholder('Search').last().fill('353');
  await page.getByRole('radio', { name: 'Ireland' }).click();
  await page.keyboard.press('Escape');
  // Escape would drop the new address, so it asks first. "Cancel" keeps the city and country just
  // entered, as the text below shows.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await form.done();
  await form.done();
  await expect(form.fields.getByText('14 Clerkenwell Green, Dublin, Ireland')).toBeVisible();
  await expect(page.getByTestId('address-map')).toBeHidden();

  // Of two colours that are the same, only the selected one changes.
  await page.getByTestId('color-picker-item').first().click();
  // Each part may be at most 255, so 300 is refused. The next value is accepted and appears in the
  // other notation: 255 is FF, 0 is 00 and 128 is 80, which gives #FF0080.
  await page.getByTestId('color-data-input-rgb').fill('255, 0, 300');
  await expect(page.getByText('Type valid color value')).toBeVisible();
  await page.getByTestId('color-data-input-rgb').fill('255, 0, 128');
  await expect(page.getByTestId('color-data-input-hex')).toHaveValue('#FF0080');
  await form.done();
  // Removes the second colour, so a single one is expected in the stored record.
  await page.getByTestId('color-picker-remove-button').last().click();

  await page.getByTestId('add-signature-arrow').click();
  await page.getByRole('tab', { name: 'Draw' }).click();
  await drawLine(page);
  // With nothing typed, the drawing counts, although its tab is hidden.
  await page.getByRole('tab', { name: 'Type' }).click();
  await page.getByTestId('signature-type-input').fill('');
  await form.done();
  await expect(page.getByTestId('signature-image').first()).toBeVisible();

  // Opened, but not changed.
  await page.getByTestId('record-full-name').click();
  await form.done();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // All fields travel together in one request, and confirming them one by one has sent nothing.
  expect(changes).toHaveLength(1);
  // Sorted, because the order of the keys does not matter. Besides the id, only the four changed
  // fields may be sent; an untouched field in this list would overwrite the work of others.
  expect(Object.keys(changes[0] as object).toSorted()).toEqual([
    'address',
    'brand_colors',
    'contact',
    'contract',
    'id',
  ]);
  // The platform writes the whole name itself.
  expect(changes[0]).not.toHaveProperty('contact.sys_root');

  // Fields not named here are ignored. The latitude is empty since the typed address has no known
  // position, and the image needs at least 200 characters after its prefix, so one without real
  // content fails.
  expect(await table.findRecord('Fielding & Rowe')).toMatchObject({
    contact: { first_name: 'Amelia', last_name: 'Rowe-Fielding' },
    address: { location_city: 'Dublin', location_country: 'Ireland', location_latitude: '' },
    brand_colors: [{ name: 'Primary', value: '#FF0080' }],
    contract: { text: '', image_base64: expect.stringMatching(/^data:image\/png;base64,.{200}/) },
  });
  // After a reload the form has to be built from stored values, not from what the page still
  // remembers.
  await reloadTable(page);
  await openTable(page, 'Clients');
  await form.openRecord('Fielding & Rowe');
  await expect(form.fields.getByText('Dr. Amelia Rowe-Fielding')).toBeVisible();
  await expect(page.getByTestId('signature-image').last()).toBeVisible();

  await form.fields.getByText('14 Clerkenwell Green, Dublin, Ireland').click();
  // The text parts are emptied one by one, while the country has a button of its own for that.
  // Only with all of them gone does the field show "None".
  for (const line of ['location_address', 'location_city']) {
    await page.getByTestId(`${line}-autocomplete-input`).fill('');
  }
  await page.getByRole('button', { name: 'Remove Country' }).click();
  await form.done();
  await expect(page.getByTestId('address-field-wrapper')).toContainText('None');
});

// The session ends while a stroke is on the pad but not yet confirmed. After signing in again, the
// same stroke has to be there and still be usable as a signature.
test('a drawn signature outlasts the end of the session', async ({ page, platform, signIn, logIn }) => {
  await signIn(page);
  await openTable(page, 'Clients');
  const form = recordForm(page);
  await form.openRecord('Fielding & Rowe');
  await page.getByTestId('add-signature-arrow').click();
  await page.getByRole('tab', { name: 'Draw' }).click();
  await drawLine(page);
  const line = page.getByTestId('signature-pad').locator('path');
  // The path data describes the whole stroke, so comparing it later also notices a line that is
  // merely similar.
  const drawn = await line.getAttribute('d');

  // Nothing is sent while drawing, but a reconnect loads again.
  await platform.control('next', { path: 'members/', status: 401 });
  // The attempt to renew the session has to fail too, otherwise the page could recover without a
  // new sign-in.
  await platform.control('next', { path: 'RefreshToken', status: 401 });
  // Comes after both failures are set, because the reconnect sends the requests they are meant
  // for.
  await platform.control('cut-sockets');
  await page.getByRole('alertdialog').getByRole('button').click();
  await logIn(page, 'demo@kavroplenx.test');
  await expect(line).toHaveAttribute('d', drawn!);
  await form.done();
  await expect(page.getByTestId('signature-image').first()).toBeVisible();
});

test('files and documents are saved and read back', async ({ page, platform, signIn }) => {
  const table = await findTable(platform.url, 'Projects');
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');

  // "A few notes" has 11 characters of one byte each, which is the size shown further below.
  const files = [
    { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('A few notes') },
    { name: 'plan.csv', mimeType: 'text/csv', buffer: Buffer.from('a,b') },
  ];
  // 13,000,000 bytes are above 12 MB whether a megabyte is counted as 1,000,000 or as 1,048,576
  // bytes.
  const film = { name: 'film.mov', mimeType: 'video/quicktime', buffer: Buffer.alloc(13_000_000) };
  // The wait starts before the press, so that the file chooser cannot open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('add-files-and-images-plus').click();
  // The film comes first, so refusing it must not stop the two files behind it.
  await (await chooser).setFiles([film, ...files]);
  const refusal = page.getByRole('alertdialog');
  await expect(refusal).toContainText('film.mov: File is too big. Max size is 12 MB');
  await refusal.getByRole('button').click();
  await expect(form.fields.getByText('notes.txt')).toBeVisible();
  await page.getByTestId('display-mode-button').click();
  await expect(form.fields.getByText('text/plain · 11 Bytes')).toBeVisible();

  await page.getByTestId('kavrodoc-field').click();
  const editor = page.getByTestId('kavro-doc-editor-modal').locator('iframe').contentFrame();
  await editor.locator('[contenteditable]').click();
  // The click puts the cursor somewhere in the text, and this shortcut moves it to the very end.
  // `ControlOrMeta` is the Meta key on macOS and Control elsewhere.
  await page.keyboard.press('ControlOrMeta+End');
  await page.keyboard.type(' And a last word.');
  // After an error the text is kept.
  await platform.control('next', { path: 'editor/serialize', status: 500 });
  await form.done();
  await page.getByRole('alertdialog').getByRole('button').last().click();
  // Nothing is typed again before this second attempt, so the stored document can contain the last
  // words only if the editor has kept them.
  await form.done();
  await expect(page.getByTestId('kavro-doc-editor-modal')).toBeHidden();
  await form.save.click();
  await expect(form.fields).toBeHidden();

  const saved = await table.findRecord('Annual report');
  // The order in which the files were chosen is kept, and the refused film is missing.
  expect((saved.files as { metadata: { filename: string } }[]).map((file) => file.metadata.filename)).toEqual(
    ['notes.txt', 'plan.csv'],
  );
  expect(saved.brief).toMatchObject({ html: expect.stringContaining('And a last word.') });
});

// Two things are unsaved when the link is pressed: the new title in the form and the words in the
// document. Each is asked about separately, and the link opens only after both answers.
test('a link in a document asks before it leaves unsaved text, and opens once the record is saved', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  const { id } = await table.findRecord('Annual report');
  // The link leads to the platform's own address, so it opens inside the app, on the notifications
  // tab checked at the end.
  const link = { type: 'link', attrs: { href: `${platform.url}/northstar/notification/any` } };
  const text = { type: 'text', text: 'The news', marks: [link] };
  // Built from the inside out: the text carries the link as a mark, the paragraph holds the text,
  // and the document holds the paragraph.
  const brief = { data: { type: 'doc', content: [{ type: 'paragraph', content: [text] }] } };
  const change = { email: 'priya.raman@kavroplenx.test', application: table.id, record: id };
  await platform.control('change', { ...change, values: { brief } });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  // Gives the form a change of its own, so that a second question follows once the document is
  // closed.
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Yearly report');

  await page.getByTestId('kavrodoc-field').click();
  const editor = page.getByTestId('kavro-doc-editor-modal').locator('iframe').contentFrame();
  await editor.getByText('The news').waitFor();
  // The keys below go to the focused element, so they have to wait for the editor.
  await expect(editor.locator('[contenteditable]')).toBeFocused();
  await page.keyboard.press('End');
  await page.keyboard.type(' are long');
  await editor.getByText('The news').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(editor.locator('[contenteditable]')).toHaveText('The news are long');
  await editor.getByText('The news').click();
  // Drops only the words added to the document. The title is still unsaved, and the next press
  // saves it.
  await page.getByRole('button', { name: 'Exit Without Saving' }).click();
  await page.getByText('Save Changes').click();
  await expect(page.getByRole('tab', { name: 'Notifications' })).toHaveAttribute('aria-selected', 'true');
  // Found under the new title with the old id: the change was saved, and to the same record.
  expect((await table.findRecord('Yearly report')).id).toBe(id);
});

test('a range that others have stored with a start alone gets no end from looking at it', async ({
  page,
  platform,
  signIn,
}) => {
  const table = await findTable(platform.url, 'Projects');
  const { id: record } = await table.findRecord('Annual report');
  // A range with a start and no end.
  const phase = { from_date: { date: '2026-03-02T00:00:00Z', include_time: false }, to_date: null };
  const email = 'priya.raman@kavroplenx.test';
  // Stored before the sign-in, so that the form opens with it.
  await platform.control('change', { email, application: table.id, record, values: { phase } });
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  const changes = watchChanges(page, '/records/');
  // Opened and confirmed without touching a date. Were the sheet to fill in an end, it would now
  // be part of the form.
  await page.getByTestId('date-range-control').click();
  await form.done();
  // An unrelated change, so that there is something to save and the request can be examined.
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Yearly report');
  await form.save.click();
  await expect(form.fields).toBeHidden();
  // `toEqual` allows no further keys, so a `phase` in the request would fail here. Only the id and
  // the new title may be sent.
  expect(changes).toEqual([{ id: record, title: 'Yearly report' }]);
});
