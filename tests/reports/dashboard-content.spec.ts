/*
 * Checks in a real page how single dashboard widgets show their content: an accordion of
 * questions, a full-width banner with buttons, long text next to a table, and a background picture
 * that fails at first. A test signs in, hands openDashboard a list of pairs of widget type and
 * parameters, and then reads only what the page shows. Network routes are set before the dashboard
 * opens, since its widgets may ask for their addresses as soon as they appear.
 */
import { paragraphs } from '../../local-platform/documents/richText.ts';
import { expect, test } from '../fixtures.ts';
import { openDashboard } from './helpers.ts';

test('questions open and close by themselves', async ({ page, signIn }) => {
  const items = ['First', 'Second'].map((name) => ({
    question: `${name} question`,
    answer: paragraphs(`${name} answer`),
  }));
  await signIn(page);
  await openDashboard(page, [['faq-widget', { layout: 'two_columns', display: 'accordion', items }]]);

  const first = page.getByRole('button', { name: 'First question' });
  await first.click();
  await expect(page.getByText('First answer')).toBeVisible();
  await expect(page.getByText('Second answer')).toHaveCount(0);
  await page.getByRole('button', { name: 'Second question' }).click();
  await expect(page.getByText('Second answer')).toBeVisible();
  // Clicking the first question again closes it alone. Both answers were open before, so a widget
  // that keeps one open entry at a time would fail here.
  await first.click();
  await expect(page.getByText('First answer')).toHaveCount(0);
  await expect(page.getByText('Second answer')).toBeVisible();
});

test('a banner reaches both edges, and its buttons open only web addresses', async ({
  page,
  context,
  signIn,
}) => {
  const button = { background_color: '#0C41F3', action: 'link_to_external_url', open_in: 'new_tab' };
  // The address of the first button has no scheme and must still open as https. The second has a
  // scheme that is not for the web, and the third has another action altogether.
  const items = [
    { ...button, label: 'Website', url: 'northstar.example/news' },
    { ...button, label: 'Script address', url: 'javascript:alert(1)' },
    { ...button, label: 'Script', action: 'run_a_script', code: 'alert(1)' },
  ];
  // The route belongs to the context and not to the page, because the link opens in a new tab,
  // which a route of the first page would not cover.
  await context.route('https://northstar.example/**', (route) => route.fulfill({ body: 'News' }));
  await signIn(page);
  await openDashboard(page, [
    [
      'simple-banner-widget',
      {
        action_buttons: { size: 'small', alignment: 'center', items },
        background: { type: 'color', color: '#3A86FF', fit: 'cover' },
        content: paragraphs('Summer party'),
        spacing: { padding: 's', widget_width: 'full_width' },
      },
    ],
    ['heading-widget', { content: paragraphs('Programme'), color: '#FFF2DC' }],
  ]);

  await expect(page.getByText('Summer party')).toHaveCSS('color', 'rgb(255, 255, 255)');
  // On a pale colour, white could not be read.
  await expect(page.getByText('heading-widget')).not.toHaveCSS('color', 'rgb(255, 255, 255)');
  const banner = page.getByTestId('banner');
  expect(await banner.boundingBox()).toMatchObject({ x: 0, width: 390 });

  // The wait starts before the click, or a tab that opens quickly would be missed.
  const website = context.waitForEvent('page');
  await banner.getByRole('link').click();
  await expect(await website).toHaveURL('https://northstar.example/news');
  // These two are buttons and not links. The exact name matters, as "Script" is also part of
  // "Script address".
  for (const name of ['Script address', 'Script']) {
    await banner.getByRole('button', { name, exact: true }).click();
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText('Please log in to the web app to run the script');
    await alert.getByRole('button').click();
  }
});

test('only a document that texts cannot show loads its page, once it is near', async ({ page, signIn }) => {
  const cell = { type: 'table_cell', content: paragraphs('Opening hours').content };
  const table = { type: 'table', content: [{ type: 'table_row', content: [cell] }] };
  // Eighty lines push the table below the visible part, so that it is not near until the test
  // scrolls.
  const long = paragraphs(...Array.from({ length: 80 }, (_, index) => `Line ${index + 1}`));
  await signIn(page);
  await openDashboard(page, [
    ['text-block-widget', { content: long }],
    ['text-block-widget', { content: { type: 'doc', content: [table] } }],
  ]);

  await page.getByText('Line 1', { exact: true }).waitFor();
  const documentPage = page.getByTestId('kavro-doc');
  await expect(documentPage).toHaveCount(0);
  await page.getByText('Line 80').scrollIntoViewIfNeeded();
  await expect(documentPage.frameLocator('iframe').getByText('Opening hours')).toBeVisible();
  // Still one after both widgets have been in view: the long text never needed a document page of
  // its own.
  await expect(documentPage).toHaveCount(1);
});

test('a background that could not be loaded comes back with the connection', async ({
  page,
  platform,
  signIn,
}) => {
  // The route handler reads this variable at each request, so one assignment later turns failures
  // into answers.
  let isReachable = false;
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9" />';
  await page.route('https://pictures.test/**', (route) =>
    isReachable ? route.fulfill({ contentType: 'image/svg+xml', body }) : route.abort(),
  );
  await signIn(page);
  await openDashboard(page, [
    [
      'simple-banner-widget',
      {
        action_buttons: { size: 'small', alignment: 'center', items: [] },
        background: { type: 'link', url: 'https://pictures.test/roof.svg', fit: 'cover' },
        content: paragraphs('Summer party'),
        spacing: { padding: 's', widget_width: 'fixed' },
      },
    ],
  ]);
  const drawing = page.getByTestId('default-banner-picture');
  await drawing.waitFor();

  // Must come before the sockets are cut, or a new attempt at reconnection would be aborted again.
  isReachable = true;
  await platform.control('cut-sockets');
  await expect(page.getByTestId('background-picture')).toBeVisible({ timeout: 15_000 });
  await expect(drawing).toHaveCount(0);
});
