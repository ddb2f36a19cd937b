/*
 * Feeds the app broken answers to its list requests and checks that it recovers and still shows
 * the usable entries. The first test walks through a table of screens: it fetches the real list of
 * each, queues useless answers and then a partly damaged list, opens the screen and retries until
 * items appear. The second test does the same for the solutions and workspaces that are loaded at
 * log-in. In both, answers are queued before the action that requests them.
 */
import type { Page } from '@playwright/test';
import { withInvalidParts } from '../../src/utils/testing/withInvalidParts.ts';
import { closeExplanations, expect, homeTab, test } from '../fixtures.ts';
import { findTable, openTable, recordForm } from '../records/helpers.ts';
import { colleagueAt } from './helpers.ts';

// So tall that a list shows all of its items.
test.use({ viewport: { width: 1200, height: 9000 } });

/**
 * A missing body, an object without a list, and a text that breaks off in the middle of an entry.
 * The number of retries in the test follows from the length of this array.
 */
const useless = [null, {}, '[{"id": "cut'];

interface Screen {
  /** Of the request for its list. */
  path: string;
  /**
   * Kept apart from the path because the real request needs both, while the queued answers are
   * matched by the path alone.
   */
  query?: string;
  /**
   * Starts from the home screen, to which the test returns after each screen.
   */
  open: (page: Page) => Promise<void>;
  /** The test ID or beginning of the test ID of its items. */
  item: string | RegExp;
}

const inProfile = (path: string, name: string, item: string, query?: string): Screen => ({
  path,
  query,
  item,
  async open(page) {
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByTestId('solutions-more-header').click();
    await page.getByTestId(`user-profile.items.${name}`).click();
  },
});

/**
 * The button may be given as a pattern, since its name can continue after the word, as with
 * /^Comments/.
 */
const inRecord = (path: string, query: string, button: string | RegExp, item: Screen['item']): Screen => ({
  path,
  query,
  item,
  async open(page) {
    await openTable(page, 'Projects');
    await recordForm(page).openRecord('Annual report');
    await page.getByRole('button', { name: button }).click();
  },
});

/** The items, and copies of the first ones in each of which one part is invalid. */
function withInvalidCopies(items: object[]): unknown[] {
  // Three items limit the number of copies, as every one of them yields several damaged variants.
  const copies = items.slice(0, 3).flatMap((item) => [...withInvalidParts(item)]) as { id?: unknown }[];
  // Copies of one item would share its id and could be taken for the same entry. The fifth copy of
  // an item with id ab gets ab-4; an id that is itself damaged stays as it is.
  const unique = copies.map((copy, index) =>
    typeof copy.id === 'string' ? { ...copy, id: `${copy.id}-${index}` } : copy,
  );
  // The untouched items come last, so the broken entries have to be passed before a sound one is
  // reached.
  return [null, 7, ...unique, ...items];
}

test('a list can be loaded again after a useless answer, and shows what it can', async ({
  page,
  platform,
  signIn,
}) => {
  test.slow();
  const { send } = await colleagueAt(platform.url, 'demo@kavroplenx.test');
  const { findRecord } = await findTable(platform.url, 'Projects');
  const { id } = await findRecord('Annual report');
  const screens = [
    inProfile('active_session/', 'active-sessions', 'active-session'),
    inProfile(
      'user_log/',
      'login-history',
      'login-history-item',
      '?start_date=2020-01-01&end_date=2040-01-01',
    ),
    inProfile('user_phones/', 'personal-info', 'number-phone-input'),
    inRecord('comments/', `?record=${id}`, /^Comments/, /^comment-[0-9a-f]{24}/),
    inRecord('activity_history/', `?target_id=${id}&target_type=record`, 'Activity History', 'history-entry'),
    {
      path: 'my-work/unresolved/',
      item: 'my-work-item',
      open: (target: Page) => target.getByRole('tab', { name: 'My Work' }).click(),
    },
    {
      path: 'solutiontemplates/',
      item: /^template-/,
      async open(target: Page) {
        await target.getByTestId('add-solution-icon').click();
        await target.getByText('Start with Template').click();
      },
    },
  ];
  await closeExplanations(page);
  await signIn(page);
  for (const { path, query = '', open, item } of screens) {
    await test.step(path, async () => {
      // The real answer is fetched before any is queued for this path. It is either a bare list or
      // an object with results, and the damaged list is sent in the same form.
      const answer = await send<object[] | { results: object[] }>('GET', path + query);
      const list = 'results' in answer ? answer.results : answer;
      const damaged = withInvalidCopies(list);
      for (const body of [...useless, 'results' in answer ? { results: damaged } : damaged]) {
        await platform.control('next', { path, method: 'GET', status: 200, body });
      }
      await open(page);
      // Opening the screen gets null, the first click {}, the second the cut text and the third
      // the damaged list, which has to show items.
      for (const _ of useless) await page.getByRole('button', { name: 'Try again' }).click();
      await expect(page.getByTestId(item).last()).toBeVisible();
      // Loads the app afresh, so that the next screen is opened from the home tab and not from
      // inside this one.
      await page.goto(platform.url);
      await homeTab(page).waitFor();
    });
  }
});

test('an invalid workspace or solution in a list is shown without its invalid values, or left out', async ({
  page,
  platform,
  logIn,
}) => {
  const { send } = await colleagueAt(platform.url);
  const solutions = await send<{ id: string; name: string }[]>('GET', 'solutions/');
  // The first solution keeps its name and loses only details, the second has an object for a name,
  // and two entries hold nothing. The sound ones follow from the third on.
  const body = [
    { ...solutions[0], logo_color: null, permissions: { owners: 'nobody' } },
    { ...solutions[1], name: { text: 'Odd' } },
    {},
    null,
    ...solutions.slice(2),
  ];
  await page.goto(platform.url);
  await platform.control('next', { method: 'GET', path: 'solutions/?account', status: 200, body });
  // One workspace has no slug; the other has one, but a number for its name. The home tab must
  // still appear with these two.
  const workspaces = [{ name: 'No slug' }, { slug: 'northstar', name: 7, owner: 'Alex', imageURL: null }];
  await platform.control('next', { method: 'GET', path: 'accounts/?fields', status: 200, body: workspaces });
  await logIn(page, 'demo@kavroplenx.test');
  await homeTab(page).waitFor();
  for (const { name } of [solutions[0]!, solutions[2]!]) {
    await expect(page.getByTestId(`solution-item${name}`).first()).toBeVisible();
  }
});
