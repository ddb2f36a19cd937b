import { chooseTable, expect, finishLoading, openSolution, PASSWORD, test } from '../fixtures';
import { openTable, recordForm } from '../records/helpers';
import { workOn } from '../reports/helpers';
import { colleagueAt } from './helpers';

// Only what is open is pushed: here, colleagues change what is not, after the member has signed in.

test('a table that was not open shows the fields that it has now', async ({ page, platform, signIn }) => {
  await signIn(page);
  await openTable(page, 'Projects');
  await finishLoading(page);
  const colleague = await colleagueAt(platform.url);
  const tasks = `applications/${(await colleague.table('Tasks')).id}/`;
  const field = {
    is_new: true,
    slug: 's123456789',
    label: 'Room Number',
    field_type: 'textfield',
    icon: 'text-field',
    params: {},
  };
  await colleague.send('POST', `${tasks}add_field_at/`, {
    field,
    field_position: { position: 'below', origin_slug: 'title' },
  });
  await colleague.send('POST', `${tasks}delete_field/`, { slug: 'notes' });

  await chooseTable(page, 'Tasks');
  const form = recordForm(page);
  await form.openRecord('Draft the sitemap');
  await expect(form.field('Room Number')).toBeVisible();
  await expect(form.field('Notes')).toHaveCount(0);
});

test('what belongs to a new table opens from My Work', async ({ page, platform, signIn }) => {
  await signIn(page);
  await finishLoading(page);
  const { send, solution } = await colleagueAt(platform.url);
  const { id: solutionId } = await solution('Client Projects');
  const { id: table } = await send('POST', 'applications/', { solution: solutionId, name: 'Suppliers' });
  const [member] = (await send<{ id: string; email: string[] }[]>('GET', 'members/bulk/')).filter(
    ({ email }) => email.includes('demo@kavroplenx.test'),
  );
  const field = {
    is_new: true,
    slug: 's987654321',
    label: 'Buyer',
    field_type: 'userfield',
    icon: 'assigned-to',
    params: { entries_allowed: 'multiple' },
  };
  await send('POST', `applications/${table}/add_field_at/`, {
    field,
    field_position: { position: 'below', origin_slug: 'title' },
  });
  await send('POST', `applications/${table}/records/`, { title: 'Paper Mill Ltd', s987654321: [member!.id] });

  await page.getByRole('tab', { name: 'My Work' }).click();
  await page.getByRole('button', { name: 'Got it' }).click();
  await page.getByText('Paper Mill Ltd').click();
  await expect(recordForm(page).title).toHaveText('Paper Mill Ltd');
});

test('who has joined since the sign-in has a name', async ({ page, platform, browser, signIn }) => {
  await signIn(page);
  await openSolution(page);
  await chooseTable(page, 'Projects');
  const newcomer = await browser.newPage();
  await newcomer.goto(`${platform.url}/authenticate/invite/invitation-new`);
  await newcomer.getByLabel('First name').fill('Zoe');
  await newcomer.getByLabel('Last name').fill('Duarte');
  await newcomer.getByLabel('Title').fill('Designer');
  await newcomer.getByTestId('selected-view').click();
  await newcomer.getByText('Public Relations').click();
  await newcomer.getByRole('button', { name: 'Continue' }).click();
  await newcomer.getByLabel('New password').fill(PASSWORD);
  await newcomer.getByLabel('Repeat password').fill(PASSWORD);
  await newcomer.getByRole('button', { name: 'Join' }).click();
  await newcomer.getByRole('tab', { name: 'Home' }).waitFor();

  const { send } = await colleagueAt(platform.url);
  const members = await send<{ id: string; first_name?: string; full_name?: { first_name: string } }[]>(
    'GET',
    'members/bulk/',
  );
  const zoe = members.find(({ full_name: name }) => name?.first_name === 'Zoe')!;
  const projects = await workOn(platform.url, 'Projects');
  await projects.changeRecord('Annual report', { project_lead: [zoe.id] });
  const form = recordForm(page);
  await form.openRecord('Annual report');
  await expect(form.fields.getByText('Zoe Duarte')).toBeVisible();
});
