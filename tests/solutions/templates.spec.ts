/*
 * Follows a template from the library through preview to installation, and checks how the library
 * is filtered. The first test also lets a colleague assign a record while the preview is open, to
 * show that the member's own workspace and the previewed one do not mix. Explanations are closed
 * on the first visit to a place, and later visits in the same test count on that.
 */
import { closeExplanation, expect, finishLoading, homeTab, test } from '../fixtures.ts';
import { colleagueAt } from '../live/helpers.ts';

test('a template is previewed, left, and installed', async ({ page, platform, signIn }) => {
  const colleague = await colleagueAt(platform.url);
  // The signed-in page has to belong to this same member, since the record is assigned to the id
  // read here and the notification is expected on that page.
  const demo = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const me = await demo.send('GET', 'current-member/');
  const records = `applications/${(await colleague.table('Tasks')).id}/records/`;
  await signIn(page);
  // My Work is visited before the record exists, so the later visit has to show something that was
  // not there the first time.
  await page.getByRole('tab', { name: 'My Work' }).click();
  await closeExplanation(page);
  await homeTab(page).click();
  await page.getByTestId('add-solution-icon').click();
  await page.getByText('Start with Template').click();
  await closeExplanation(page);

  await page.getByTestId('template-Product Roadmap').click();
  await expect(page.getByText('You’re previewing the Product Roadmap Solution.')).toBeVisible();
  await expect(page.getByText('Faster search')).toBeVisible();
  await expect(page.getByTestId('add-new-record-icon')).toBeHidden();

  // What arrives meanwhile is looked up in the member's own workspace, also after a lost connection.
  await colleague.send('POST', records, { title: 'Paint the hall', assigned_to: [me.id] });
  await platform.control('cut-sockets');
  await finishLoading(page);

  // A previewed template must not stay among the member's solutions.
  await page.getByTestId('navigation-back').last().click();
  // The first step back leaves the preview for the library, the second leaves the library for
  // home.
  await page.getByTestId('navigation-back').last().click();
  await expect(page.getByTestId('solution-itemClient Projects').first()).toBeVisible();
  await expect(page.getByTestId('solution-itemProduct Roadmap')).toHaveCount(0);
  await page.getByRole('tab', { name: 'Notifications' }).click();
  await closeExplanation(page);
  await expect(page.getByTestId('notification').first()).toContainText(
    'Priya Raman assigned you a record Paint the hall in Client Projects',
  );
  await page.getByRole('tab', { name: 'My Work' }).click();
  await page.getByTestId('my-work-sort-priority').click();
  await expect(page.getByTestId('my-work-item').filter({ hasText: 'Paint the hall' })).toBeVisible();
  await homeTab(page).click();

  await page.getByTestId('add-solution-icon').click();
  await page.getByText('Start with Template').click();
  await page.getByTestId('template-Product Roadmap').click();
  // The reply reports success but has an empty body. The app has to show an error for it and still
  // end in the installed solution, where records can be added.
  await platform.control('next', { path: '/install/', status: 200, body: {} });
  await page.getByText('Add Template').click();
  await page.getByRole('alertdialog', { name: 'Processing error' }).getByText('Ok').click();
  await expect(page.getByText('Add Template')).toBeHidden();
  await expect(page.getByTestId('add-new-record-icon').last()).toBeVisible();
  await page.getByTestId('navigation-back').last().click();
  await expect(page.getByTestId('solution-itemProduct Roadmap').first()).toBeVisible();
});

test('a category narrows the library, a search leaves it', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByTestId('add-solution-icon').click();
  await page.getByText('Start with Template').click();
  await closeExplanation(page);
  await page.getByTestId('category-title').click();
  await page.getByText('Customers').click();
  await expect(page.getByTestId('template-Sales Pipeline')).toBeVisible();
  await expect(page.getByTestId('template-Product Roadmap')).toBeHidden();

  await page.getByRole('button', { name: 'Search' }).last().click();
  // Customers is still the chosen category and had hidden this template, so the search has to look
  // beyond it. The capitals show that case does not matter.
  await page.getByTestId('search-input').last().fill('ROADMAP');
  await expect(page.getByTestId('template-Product Roadmap')).toBeVisible();
  await page.getByTestId('search-input').last().fill('nothing like this');
  await expect(page.getByText('No matching results were found')).toBeVisible();
});
