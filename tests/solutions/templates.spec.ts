import { closeExplanation, expect, test } from '../fixtures.ts';

test('a template is previewed, left, and installed', async ({ page, signIn }) => {
  await signIn(page);
  await page.getByTestId('add-solution-icon').click();
  await page.getByText('Start with Template').click();
  await closeExplanation(page);

  await page.getByTestId('template-Product Roadmap').click();
  await expect(page.getByText('You’re previewing the Product Roadmap Solution.')).toBeVisible();
  await expect(page.getByText('Faster search')).toBeVisible();
  await expect(page.getByTestId('add-new-record-icon')).toBeHidden();

  // A previewed template must not stay among the member's solutions.
  await page.getByTestId('navigation-back').last().click();
  await page.getByTestId('navigation-back').last().click();
  await expect(page.getByTestId('solution-itemClient Projects').first()).toBeVisible();
  await expect(page.getByTestId('solution-itemProduct Roadmap')).toHaveCount(0);

  await page.getByTestId('add-solution-icon').click();
  await page.getByText('Start with Template').click();
  await page.getByTestId('template-Product Roadmap').click();
  await page.getByText('Add Template').click();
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
  await page.getByTestId('search-input').last().fill('ROADMAP');
  await expect(page.getByTestId('template-Product Roadmap')).toBeVisible();
  await page.getByTestId('search-input').last().fill('nothing like this');
  await expect(page.getByText('No matching results were found')).toBeVisible();
});
