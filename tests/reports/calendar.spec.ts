/*
 * Checks calendars in their day, week, month and list modes for a member whose profile is in
 * another time zone than the browser. The profile's zone is stored and the member signed in before
 * each test, so every page starts with it. Expected days and hours are computed in the profile's
 * zone, then compared with the screen and with the records read back from the platform. Changes by
 * others come from a colleague who works without a page.
 */
import type { Page } from '@playwright/test';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, test } from '../fixtures.ts';
import { findTable, recordForm } from '../records/helpers.ts';
import { openReportList, openTable, watchRenders, workOn } from './helpers.ts';

// Mistakes with time zones stay hidden when the device and the profile share one, or one of them is UTC.
const PROFILE_ZONE = 'America/Los_Angeles';
// Tokyo is 16 or 17 hours ahead of Los Angeles, so for that part of each day the two are on
// different dates, and a day taken from the wrong zone shows.
test.use({ timezoneId: 'Asia/Tokyo' });

test.beforeEach(async ({ page, platform, signIn }) => {
  const member = await TestMember.signedIn(platform);
  // Stored before the sign-in, so that the page never loads with another zone.
  await member.rest('PATCH', 'users/me/', { timezone: PROFILE_ZONE });
  await signIn(page);
});

async function openCalendar(page: Page, table: string, folder?: string) {
  await openTable(page, table);
  await openReportList(page);
  if (folder) await page.getByText(folder).click();
  // The report is named after one record: Projects leads to "Project Calendar".
  await page.getByText(`${table.slice(0, -1)} Calendar`).click();
  // A calendar shows either day columns or a grid, depending on its mode. Without first(), several
  // matches would be an error.
  await expect(page.getByTestId('calendar-day-column').or(page.getByRole('grid')).first()).toBeVisible();
}

async function chooseMode(page: Page, name: string) {
  await page.getByTestId('calendar-mode').click();
  await page.getByRole('radio', { name, exact: true }).click();
  await expect(page.getByTestId('calendar-mode')).toHaveText(name);
}

/** The member's today at an hour, as the platform stores it. */
function todayAt(hour: number): string {
  // The Swedish locale writes dates as 2031-06-14, which can be parsed again as they are.
  const today = new Date().toLocaleDateString('sv', { timeZone: PROFILE_ZONE });
  // The wanted wall clock time, read as if it were UTC; the zone's offset is taken off below.
  const wanted = Date.parse(`${today}T${String(hour).padStart(2, '0')}:00:00Z`);
  // The zone's clock minus UTC in milliseconds, which is negative here: minus 7 hours in summer,
  // minus 8 in winter.
  const getOffset = (moment: number) => {
    const shown = new Date(moment).toLocaleString('sv', { timeZone: PROFILE_ZONE });
    return Date.parse(`${shown.replace(' ', 'T')}Z`) - moment;
  };
  // Twice, for the days on which the clocks change.
  return new Date(wanted - getOffset(wanted - getOffset(wanted))).toISOString();
}

test('creates a record at an hour, in the chosen date field', async ({ page, platform }) => {
  await openCalendar(page, 'Projects', 'Planning');
  await chooseMode(page, 'Day');
  await page.getByTestId('hour-09').click();
  await page.getByRole('radio', { name: 'Concept Phase' }).click();
  await page.getByText('Next', { exact: true }).click();
  const form = recordForm(page);
  await form.typeInto('Project', 'recordtitlefield-modal-input', 'Harbour map');
  await form.typeInto('Budget', 'currency-default-input', '900');
  await form.save.click();
  // The form closes before the platform is asked for the record, or the lookup could come too
  // early.
  await expect(form.fields).toBeHidden();

  const event = page.getByTestId('calendar-event').filter({ hasText: 'Harbour map' });
  // Only the start was pressed; the end an hour later is filled in by the calendar.
  await expect(event).toContainText('9:00 AM - 10:00 AM');
  const { phase } = await (await findTable(platform.url, 'Projects')).findRecord('Harbour map');
  const ends = Object.values(phase as Record<string, { date: string; include_time: boolean }>);
  // Both ends go through Date first, so that the way the platform writes a moment does not matter.
  expect(ends.map((end) => [new Date(end.date).toISOString(), end.include_time])).toEqual([
    [todayAt(9), true],
    [todayAt(10), true],
  ]);
});

test('creates a record on a day', async ({ page, platform }) => {
  const today = new Date().toLocaleDateString('sv', { timeZone: PROFILE_ZONE });
  // A day without a time is midnight UTC with include_time off, but which day it is depends on the
  // profile's zone.
  const due = { date: `${today}T00:00:00Z`, include_time: false };
  const colleague = await workOn(platform.url, 'Tasks');
  await colleague.addRecord({ title: 'Call the printer', due_date: { from_date: due, to_date: due } });
  await openCalendar(page, 'Tasks');
  await chooseMode(page, 'List');
  await page.getByTestId(`add-event-${today}`).click();
  const form = recordForm(page);
  await form.typeInto('Task', 'recordtitlefield-modal-input', 'Order paper');
  await form.save.click();
  await expect(page.getByTestId('calendar-event-item').filter({ hasText: 'Order paper' })).toBeVisible();
  const { due_date: stored } = await (await findTable(platform.url, 'Tasks')).findRecord('Order paper');
  // A single day is stored as the end alone, and the start stays null.
  expect(stored).toMatchObject({
    from_date: { date: null },
    to_date: { date: expect.stringContaining(`${today}T00:00:00`), include_time: false },
  });

  // The general button adds to the day that is marked.
  await chooseMode(page, 'Month');
  // No other day of a month begins with 15, and the neighbouring months' days that fill up a grid
  // do not reach it, so exactly one cell matches.
  await page.getByRole('gridcell').filter({ hasText: /^15/ }).click();
  await page.getByTestId('add-new-record-icon').click();
  await form.typeInto('Task', 'recordtitlefield-modal-input', 'Fetch paper');
  await form.save.click();
  await expect(page.getByTestId('calendar-event-item').filter({ hasText: 'Fetch paper' })).toBeVisible();
});

test("shows a colleague's change, and renders only its event again", async ({ page, platform }) => {
  const colleague = await workOn(platform.url, 'Tasks');
  const at = (hour: number) => ({ date: todayAt(hour), include_time: true });
  // Three events of one hour with an hour between them, so that a change to the middle one gives
  // the others no reason to be laid out anew.
  for (const hour of [1, 3, 5]) {
    const dates = { from_date: at(hour), to_date: at(hour + 1) };
    await colleague.addRecord({ title: `Shift at ${hour}`, due_date: dates });
  }
  await openCalendar(page, 'Tasks');
  await chooseMode(page, 'Week');
  const events = page.getByTestId('calendar-event');
  await expect(events.filter({ hasText: 'Shift at 5' })).toBeVisible();
  await page.waitForTimeout(500); // The animation of the mode's sheet.
  const countRenders = await watchRenders(page, '[data-testid=calendar-event]');
  await colleague.changeRecord('Shift at 3', { title: 'Night shift' });
  await expect(events.filter({ hasText: 'Night shift' })).toBeVisible();
  // One render for three visible events: the two neighbours were left alone.
  expect(await countRenders()).toBe(1);
});

test('the list of records leads to an event in another month', async ({ page, platform }) => {
  const on = (date: string) => ({ date: `${date}T00:00:00Z`, include_time: false });
  const colleague = await workOn(platform.url, 'Projects');
  // The record has dates in two fields, June in one and August in the other, so it offers more
  // than one arrow to follow.
  const phase = { from_date: on('2031-06-14'), to_date: on('2031-06-16') };
  await colleague.addRecord({
    title: 'Far away',
    phase,
    due_date: { from_date: on('2031-08-01'), to_date: on('2031-08-01') },
  });
  await openCalendar(page, 'Projects', 'Planning');
  await page.getByTestId('solution-find-container').click();
  await page.getByTestId('search-input').fill('Far away');
  await page.getByTestId('header-report-listing').click();
  const record = page.getByTestId('calendar-record').filter({ hasText: 'Far away' });
  // The second arrow is the one of Concept Phase, as the month and the event below confirm.
  await record.getByTestId('date-event-arrow').nth(1).click();
  await expect(page.getByTestId('calendar-range')).toHaveText('June 2031');
  await expect(page.getByTestId('event-flash')).toBeAttached();
  await expect(page.getByRole('gridcell', { selected: true })).toHaveText('14');
  await expect(page.getByTestId('calendar-event-item')).toContainText('Concept Phase');
});

test('a calendar whose date field has become a text asks for another one', async ({ page, platform }) => {
  const table = await findTable(platform.url, 'Tasks');
  // Read before the fields change, while the settings still name them.
  const fields = (await (await workOn(platform.url, 'Tasks')).getSettings('Task Calendar'))
    .calendarFieldsWindow?.fields;
  await openCalendar(page, 'Tasks');
  // The calendar is already open and loses its date fields one by one, until it has none left to
  // show.
  for (const { slug } of fields ?? []) await table.changeField(slug, {}, 'textfield');
  const question = page.getByText('Choose the date fields you want to see in the calendar');
  await question.click();
  await page.getByTestId('selected-type').click();
  await page.getByText('First Created').click();
  await page.getByTestId('right-button-wrapper').last().click();
  await expect(question).toHaveCount(0);
});

test('a calendar that was left on today shows the new day in the morning', async ({ page }) => {
  await page.clock.install();
  // The sign-in has already loaded a page with the real clock; the reload starts it again under
  // the installed one.
  await page.reload();
  await openCalendar(page, 'Tasks');
  await chooseMode(page, 'Day');
  const day = page.getByTestId('calendar-range');
  const yesterday = (await day.textContent())!;
  // Jumps a whole day ahead, firing timers that are due at most once, much like a device that
  // wakes up in the morning.
  await page.clock.fastForward('24:00:00');
  await expect(day).not.toHaveText(yesterday);
  const today = (await day.textContent())!;
  // Going to today changes nothing, which proves that the day shown is the new one and not just a
  // different one.
  await page.getByTestId('calendar-today').click();
  await expect(day).toHaveText(today);

  await day.click();
  // Confirming without a choice must keep the day, so the sheet has to have moved on to the new
  // day as well.
  await page.getByTestId('select-day').getByTestId('right-button-wrapper').click();
  await expect(page.getByTestId('select-day')).toHaveCount(0);
  await expect(day).toHaveText(today);
});
