/*
 * Follows links into the app: platform addresses are split into their ids, the query of a push
 * becomes such an address, and a typed text opens in the app, in the browser or nowhere. The last
 * two tests drive PushNotificationsService with messages sent through pushStandIn. Opening in the
 * app is observed as an OpenDeepLink event, which one listener shared by the tests receives.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { pushStandIn } from '@/platform/push.web';
import { toasts } from '@/platform/toasts';
import { getURLParams, parseReportURL } from './deepLinks';
import { EventName, eventEmitter } from './eventEmitter';
import { getDeepLinkFromPush } from './getDeepLinkFromPush';
import { openVerifiedUrl } from './openVerifiedUrl';
import { PushNotificationsService } from './PushNotificationsService';
import { website } from './website';

const openInApp = vi.fn();
eventEmitter.on(EventName.OpenDeepLink, openInApp);

// The listener stays subscribed for the whole run, so only its recorded calls are dropped. Without
// this, the call of one row would still count in later rows that expect none.
afterEach(() => {
  openInApp.mockClear();
  vi.unstubAllGlobals();
});

const wholeLink = {
  appLinkType: 'solution',
  accountId: 'ws1',
  solutionId: 's1',
  appId: 'a1',
  reportId: 'r1',
  reportView: 'grid',
  recordId: 'x1',
  commentId: 'c1',
};

// The account takes precedence over the language: in /it/solution/s1 the single "it" is the
// account, while in /it/it/solution/s1 the first one is dropped as the language. Query values stay
// encoded, and the last of repeated ones counts.
test.each([
  { link: '/en/ws1/solution/s1/a1/r1/grid?editRecord=x1&comment=c1', params: wholeLink },
  { link: '/ws1/solution/s1/a1/r1/grid?editRecord=x1&comment=c1', params: wholeLink },
  { link: '/zh-hans/ws1/solution/s1', params: { accountId: 'ws1', solutionId: 's1' } },
  { link: '/it/solution/s1', params: { accountId: 'it', solutionId: 's1' } }, // not Italian
  { link: '/it/it/solution/s1', params: { accountId: 'it', solutionId: 's1' } },
  { link: '/EN/ws1', params: { accountId: 'EN' } }, // upper case: not a language code
  { link: '/ws1/solution/s1?editRecord=x%201', params: { recordId: 'x%201' } },
  { link: '/ws1/solution/s1?editRecord=1&editRecord=2', params: { recordId: '2' } },
  { link: '/ws1/solution/s1?editRecord', params: { recordId: undefined } },
  { link: '/ws1/notification/s1', params: { appLinkType: 'notification', accountId: 'ws1' } },
  {
    link: '/authenticate/invite/t1',
    params: { appLinkType: 'authenticate', authenticate: { type: 'invite', token: 't1' } },
  },
  { link: '/en/authenticate/login', params: { authenticate: { type: 'login', token: undefined } } },
  { link: '', params: {} },
])('the link "$link"', ({ link, params }) => {
  const url = website + link;
  // Only the parts that a row names are compared, so the empty link checks little more than that
  // nothing throws.
  expect(parseReportURL(url, getURLParams(url))).toMatchObject(params);
});

// The first query has no comment_id, yet its link keeps an empty `comment=`. An action given twice
// yields no link, just like an unknown one.
test.each([
  {
    query: 'action=comment&workspace=ws1&solution_id=s1&application_id=a1&record_id=r1',
    link: '/ws1/solution/s1/a1?editRecord=r1&comment=',
  },
  { query: 'action=accept_invite&workspace=ws1&solution_id=s1', link: '/ws1/notification/s1' },
  { query: 'action=profile_update&workspace=ws1&solution_id=s1', link: '/ws1/profile/s1' },
  { query: 'action=import_completed&workspace=ws1', link: null },
  { query: 'action=something_new&workspace=ws1', link: null },
  { query: 'action=comment&action=mention&workspace=ws1', link: null },
])('a push with $query', ({ query, link }) => {
  expect(getDeepLinkFromPush(`${website}/?${query}`)).toBe(link === null ? undefined : website + link);
});

test.each([
  { text: `${website}/ws1`, opens: 'app' },
  { text: `${website}/shared/ws1`, opens: 'browser' },
  { text: `https://other.test/?back=${website}/ws1`, opens: 'browser' },
  { text: 'example.test', opens: 'browser' },
  { text: ' https://example.test\n', opens: 'browser' },
  { text: 'http://intranet/wiki', opens: 'browser' },
  { text: 'pending', opens: 'nothing' },
  { text: 'two words', opens: 'nothing' },
  { text: 'javascript:alert(1)', opens: 'nothing' },
  { text: '', opens: 'nothing' },
])('"$text" opens in: $opens', async ({ text, opens }) => {
  const open = vi.fn();
  vi.stubGlobal('window', { open });
  await openVerifiedUrl(text);
  // openVerifiedUrl catches its own errors, so a failure inside it shows up here only as a missing
  // call. Checking both counts also finds a link that opens in two places.
  expect(openInApp).toHaveBeenCalledTimes(opens === 'app' ? 1 : 0);
  expect(open).toHaveBeenCalledTimes(opens === 'browser' ? 1 : 0);
});

test('a notification opens its link only at the first launch', async () => {
  // Simulates a start of the app from the notification with this id. Handled ids are remembered
  // between calls: m1 gives its link once, and the new id m2 gives one again.
  const launch = (id: string) => {
    pushStandIn.launchMessage = { id, data: { webLink: `link of ${id}` } };
    return PushNotificationsService.handleInitialNotification();
  };
  expect(await launch('m1')).toBe('link of m1');
  expect(await launch('m1')).toBeUndefined();
  expect(await launch('m2')).toBe('link of m2');

  // A notification opened through this handler counts as handled too, so the later launch with m3
  // gives nothing, although its message then has a link.
  PushNotificationsService.handleNotificationOpenedApp();
  pushStandIn.open({ id: 'm3', data: {} });
  expect(await launch('m3')).toBeUndefined();
});

test('a message that arrives in the foreground is shown, and pressing it opens its link', () => {
  const show = vi.spyOn(toasts, 'show');
  const ends = [
    PushNotificationsService.registerForegroundHandler(),
    PushNotificationsService.registerLocalNotificationPressHandler(),
  ];
  // The query has neither record_id nor comment_id, which is why the opened link ends in empty
  // `editRecord=&comment=`.
  const data = { webLink: `${website}/?action=comment&workspace=ws1&solution_id=s1&application_id=a1` };
  pushStandIn.emit({ id: 'm4', title: 'New comment', data });
  expect(show.mock.lastCall?.[0].title).toBe('New comment');
  show.mock.lastCall?.[0].onPress?.();
  expect(openInApp).toHaveBeenCalledExactlyOnceWith({
    url: `${website}/ws1/solution/s1/a1?editRecord=&comment=`,
  });
  // Ends both registrations, so that messages of later tests do not reach these handlers.
  ends.forEach((end) => end());
});
