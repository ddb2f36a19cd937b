/*
 * Plays through journeys of a signed-in member, once as android and once as ios. The steps name
 * labels or test ids on the screen, and what must have been stored is looked up at the platform
 * through `findTable`, `workOn` or `colleagueAt`. Switches and queues in `phone.system` are set
 * before the step that meets them. A restart either tests what the app remembers or simply begins
 * the next route at the first screen. Tests that provoke faults clear them before they end,
 * because the fixture expects none.
 */
import { paragraphs } from '../local-platform/documents/richText.ts';
import type { FileObject } from '../src/utils/FileObject.ts';
import { PASSWORD } from '../tests/fixtures.ts';
import { colleagueAt } from '../tests/live/helpers.ts';
import { findTable } from '../tests/records/helpers.ts';
import { createWidgets, workOn } from '../tests/reports/helpers.ts';
import { expect, test } from './fixtures.ts';
import { readAloud } from './readAloud.ts';

test('stays signed in, and shows a table, a board, a calendar and a dashboard', async ({ phone }) => {
  // The fixture has just signed in. Nothing is typed after this restart, so the next press can
  // succeed only if the session was stored.
  phone.restart();
  await phone.press('Client Projects');
  await phone.see('Annual report');

  await phone.press('All Projects');
  await phone.press('Project Board');
  await phone.press('Add a Column');
  await phone.press('Cancel');

  await phone.press('Project Board');
  await phone.press('Planning');
  await phone.press('Project Calendar');
  await phone.see('Today');

  // A change of view begins with the name of the view on the screen, which leads to the names of
  // the others.
  await phone.press('Project Calendar');
  await phone.press('Studio Dashboard');
  await phone.see('Open Projects');
  await phone.press('Client');
  await phone.press('Done');
});

test('saves a changed choice and text', async ({ phone, platform }) => {
  await phone.press('Client Projects');
  await phone.press('Annual report');
  await phone.press('In Process');
  await phone.press('Complete');
  await phone.press('Annual report', 1);
  await phone.type('Project', 'Yearly report');
  await phone.press('Done');
  await phone.press('Save');
  const projects = await findTable(platform.url, 'Projects');
  // A failed lookup becomes undefined, which does not match, so the poll goes on until the record
  // has its new title. Finding it by that title proves the text, and the match proves the choice.
  await expect
    .poll(() => projects.findRecord('Yearly report').catch(() => undefined))
    .toMatchObject({ status: { value: 'complete' } });
});

test('adds a task while the keyboard is open', async ({ phone }) => {
  await phone.press('My Work');
  await phone.press('Got it');
  await phone.press('New Task');
  await phone.type('Name', 'Call the printer');
  // Nothing closes the keyboard between typing and this press, so the button has to work while the
  // keyboard is open.
  await phone.press('Add Task');
  await phone.see('Call the printer');
});

test('opens a found record with the first press, and its comments', async ({ phone }) => {
  await phone.press('Client Projects');
  await phone.press('Search');
  await phone.type('Enter text here', 'survey');
  // Waits until the search has dropped the other project. Without this, the next press could hit
  // the unfiltered list.
  await expect.poll(() => phone.find('Annual report')).toBeUndefined();
  await phone.press('Customer survey');
  await phone.see('Record Menu');
  // Matches by the beginning, so the label may go on after the word.
  await phone.press(/^Comments/);
  await phone.press('Got it');
  await phone.press('comments-section');
  await phone.press('Resolved Comments');
});

test('lets a screen reader say what is seen, and do what a swipe or a drag does', async ({ phone }) => {
  await phone.press('Client Projects');
  await phone.see('Annual report');
  // Stops are joined by the same comma that `readAloud` puts between the texts inside one stop.
  // The row therefore reads the same whether it is one stop or several.
  expect(readAloud(phone).join(', ')).toContain(
    'Annual report, In Process, High, Fielding & Rowe, Alex Morgan',
  );

  // Keeps just the three names of tables, in the order in which the phone gives its texts, so the
  // list can be compared as a whole.
  const titles = () => phone.texts().filter((text) => ['Projects', 'Tasks', 'Clients'].includes(text));
  await phone.press('Tables');
  // The action stands in for dragging: one step down takes Projects from the first place to the
  // second, behind Tasks.
  await phone.choose('Move Down', 'application-Projects');
  await expect.poll(titles).toEqual(['Tasks', 'Projects', 'Clients']);
  await phone.press('Done');

  await phone.press('Annual report');
  await expect.poll(() => readAloud(phone).join(', ')).toContain('First Created, Diego Fernandez');
  // The action does what a swipe on the card does otherwise. The linked record must then vanish
  // from the screen.
  await phone.choose('Unlink', 'linked-record-compact-card');
  await expect.poll(() => phone.find('Kick-off workshop')).toBeUndefined();
  await phone.press('Save');

  await phone.press('Search');
  await phone.type('Enter text here', 'nowhere');
  // An empty result gives a screen reader nothing to stop at, so the message has to be announced
  // as well.
  await expect.poll(() => phone.system.announcements).toContain('No Matching Records');
});

test('saves a status with the first press', async ({ phone }) => {
  await phone.press('More');
  await phone.press('Alex Morgan');
  await phone.press('What’s your status?');
  await phone.type('What’s your status?', 'Busy');
  await phone.press('In a Meeting');
  await phone.press('Save');
  // Save is pressed once, after typing. If that press did no more than close the keyboard, this
  // title would stay and the poll would fail.
  await expect.poll(() => phone.find('Edit Status')).toBeUndefined();
  await phone.see('In a Meeting');
});

test('adds photos and documents to a record, and tells what a refused permission prevents', async ({
  phone,
  platform,
}) => {
  // Describes one file as the system's picker returns it. Each entry pushed to `picks` is a list
  // of these, the answer to one use of the picker or the camera.
  const pick = (name: string, size = 2_000_000) => ({
    uri: `content://${name}`,
    name,
    mimeType: 'image/jpeg',
    size,
  });
  await phone.press('Client Projects');
  await phone.press('Annual report');
  // Has to come before the press on the camera, which must then lead to a message instead of a
  // photo.
  phone.system.refused.add('camera');
  await phone.press('Add: Files');
  await phone.press('Make Photo');
  await phone.see('Please check your permission settings');
  await phone.press('Cancel');

  // One answer with three files. The camera is still refused here, which must not keep the member
  // from choosing out of the library.
  phone.system.picks.push([pick('IMG 1.jpg'), pick('IMG 2.jpg'), pick('IMG 3.jpg')]);
  await phone.press('Add: Files');
  await phone.press('Choose from Library');
  phone.system.refused.clear();
  phone.system.picks.push([pick('random.jpg')]);
  await phone.press('Add: Files');
  await phone.press('Make Photo');
  // The photo came as random.jpg, but the app shows a name of its own: IMG, eight digits, an
  // underscore and six digits.
  await phone.see(/^IMG_\d{8}_\d{6}\.jpg$/);
  // The slash belongs to the name and must not be taken for a folder: the list at the end expects
  // the name unchanged.
  phone.system.picks.push([pick('Plan 3/4.pdf')]);
  // Cuts off the next upload, so it must be set before the file is picked. The press on "Try
  // again" then sends the file once more.
  await platform.control('next', { path: 'files/api/store', cut: true });
  await phone.press('Add: Files');
  await phone.press('Files');
  await phone.press('Try again');
  // It reports the lost upload.
  phone.faults.clear();
  await phone.press('Save');
  const projects = await findTable(platform.url, 'Projects');
  const names = async () => {
    const { files } = (await projects.findRecord('Annual report')) as unknown as { files: FileObject[] };
    return files.map(({ metadata }) => metadata.filename);
  };
  // Compares the whole list, so the order must be that of adding, the refused photo must have left
  // nothing, and the repeated upload must appear once. The poll waits for the save to arrive.
  await expect
    .poll(names)
    .toEqual([
      'IMG 1.jpg',
      'IMG 2.jpg',
      'IMG 3.jpg',
      expect.stringMatching(/^IMG_\d{8}_\d{6}\.jpg$/),
      'Plan 3/4.pdf',
    ]);
});

test('changes the profile picture through one menu after the other', async ({ phone }) => {
  await phone.press('More');
  await phone.press('Alex Morgan');
  // The first round starts without a picture and the second with the one just set, which is why
  // the label differs and the second menu has one more step, "Change Photo".
  for (const first of ['Add Profile Image', 'Profile Image']) {
    // The answer must be queued in each round before the picker opens.
    phone.system.picks.push([{ uri: 'content://me', name: 'me.jpg', mimeType: 'image/jpeg', size: 2000 }]);
    await phone.press(first);
    if (first === 'Profile Image') await phone.press('Change Photo');
    await phone.press('Choose from Library');
    await phone.press('Done');
  }
});

test('goes on where the system wrongly says that the internet cannot be reached', async ({ phone }) => {
  // Set after the fixture has signed in. The app must then keep loading in two situations: when it
  // comes back after five minutes, and when it starts anew.
  phone.system.isGoogleBlocked = true;
  await phone.putAway();
  await phone.bringBack({ minutes: 5 });
  await phone.press('Client Projects');
  await phone.press('Annual report');
  phone.restart();
  await phone.see('Client Projects');
});

/** The data of a push message about a comment to this project. */
async function messageAbout(title: string, url: string) {
  // The ids are looked up for each test, because each phone has a platform of its own and the link
  // must name records that exist there.
  const projects = await findTable(url, 'Projects');
  const record = await projects.findRecord(title);
  const solution = await (await colleagueAt(url)).solution('Client Projects');
  const query = new URLSearchParams({
    action: 'comment',
    workspace: 'northstar',
    solution_id: solution.id,
    application_id: projects.id,
    record_id: record.id,
  });
  // The link has no host and begins like `/?action=comment&workspace=northstar&solution_id=`.
  // URLSearchParams escapes the values where needed.
  return { webLink: `/?${query}` };
}

test('opens the record of a pressed notification, and only once', async ({ phone, platform }) => {
  const data = await messageAbout('Annual report', platform.url);
  // Notification channels exist on Android alone. The comparison is exact, so a second channel
  // would fail here too.
  expect([...phone.system.channels]).toEqual(phone.options.os === 'android' ? ['kavroplenx_channel'] : []);
  // With the app closed, the press on the notification has to start it and still lead to the
  // record.
  phone.close();
  await phone.pressNotification({ messageId: 'first', data });
  await phone.see('Record Menu');
  // A start without a notification must show the first screen again and not follow the old message
  // a second time.
  phone.restart();
  await phone.see('Client Projects');
  // The same link under a new id, this time while the app is running: it counts as a new message
  // and must be followed.
  await phone.pressNotification({ messageId: 'second', data });
  await phone.see('Record Menu');
});

test('has the field for a code above its cells, where a long press offers to paste', async ({ phone }) => {
  await phone.press('More');
  await phone.press('Logout');
  await phone.press('Logout');
  await phone.type('Email', 'code@kavroplenx.test');
  await phone.type('Password', PASSWORD);
  await phone.press('Log in');
  await phone.type('code-input', '12');
  await phone.press('code-input');
  // This is the earlier 12 with "123 456" behind it, as pasting into the started field leaves it.
  // Continue must lead on in spite of the two extra digits and the space.
  await phone.type('code-input', '12123 456');
  await phone.press('Continue');
  await phone.see('Home');
});

test('continues the session when the phone is full, and lets its member sign in again', async ({ phone }) => {
  // The session was stored at the sign-in of the fixture, before the disk was full. The restart
  // can read it but not write, and the later sign-in has to work without storing anything.
  phone.system.isDiskFull = true;
  phone.restart();
  await phone.see('Client Projects');
  await phone.press('More');
  await phone.press('Logout');
  await phone.press('Logout');
  await phone.type('Email', 'demo@kavroplenx.test');
  await phone.type('Password', PASSWORD);
  await phone.press('Log in');
  await phone.see('Client Projects');
  await phone.press('More');
  // Only administrators are offered this.
  await phone.see('Invite Members');
  // It reports what it could not store.
  phone.faults.clear();
});

test('opens phone numbers of a dashboard, and pages, though Android refuses unencrypted ones', async ({
  phone,
  platform,
}) => {
  const button = { background_color: '#0C41F3', action: 'link_to_external_url', open_in: 'new_tab' };
  const call = { ...button, label: 'Call us', url: 'tel:+15550100' };
  const banner = {
    action_buttons: { size: 'small', alignment: 'center', items: [call] },
    background: { type: 'color', color: '#3A86FF', fit: 'cover' },
    content: paragraphs('Welcome'),
    spacing: { padding: 's', widget_width: 'fixed' },
  };
  const body = createWidgets([
    ['simple-banner-widget', banner],
    ['webpage-widget', { url: 'http://news.test/today' }],
  ]);
  await phone.press('Client Projects');
  await phone.press('All Projects');
  // Replaces the answer to the next request for widgets, so it has to be set before the dashboard
  // is opened.
  await platform.control('next', { path: 'dashboard/widgets/', status: 200, body });
  await phone.press('Studio Dashboard');
  await phone.press('Call us');
  await expect.poll(() => phone.system.requests).toEqual(['open tel:+15550100']);
  // Looks the web view up anew on each call, because the view is replaced later in the test and an
  // earlier result would be outdated.
  const findPage = () => phone.views().find(({ name }) => name === 'RNCWebView')!;
  // The widget holds an http address. Android must be given the same page with https, while an
  // iPhone gets it as it is.
  const scheme = phone.options.os === 'android' ? 'https' : 'http';
  const { tag, props } = findPage();
  expect(props.newSource).toMatchObject({ uri: `${scheme}://news.test/today` });
  // A page without its process stays empty: another one takes its place.
  phone.endPages();
  // A different tag means that a new native view was created, not that the old one was loaded
  // again.
  await expect.poll(() => findPage().tag).not.toBe(tag);
});

test('leaves shared views to the browser, also when one of them starts the app', async ({ phone }) => {
  await phone.openLink('/shared/first');
  // The first link meets a running app, the second starts a closed one. That start must still end
  // on the usual first screen.
  phone.close();
  await phone.openLink('/shared/second');
  await phone.see('Client Projects');
  // Cuts off what stands before "shared" and keeps the rest, so on Android the addition " in
  // browser" stays part of the comparison.
  const opened = phone.system.requests.map((request) => /shared.*/.exec(request)?.[0]);
  const place = phone.options.os === 'android' ? ' in browser' : '';
  expect(opened).toEqual([`shared/first${place}`, `shared/second${place}`]);
});

test('asks before a pressed notification drops what is typed, and follows it once that is saved', async ({
  phone,
  platform,
}) => {
  const data = await messageAbout('Annual report', platform.url);
  await phone.press('Client Projects');
  await phone.press('Customer survey');
  await phone.press('Customer survey', 1);
  await phone.type('Project', 'Survey of all clients');
  await phone.pressNotification({ messageId: 'first', data });
  // Cancel must keep the typed text and stay with the record. Done then closes the field, but the
  // new title is still unsaved when the second notification comes.
  await phone.press('Cancel');
  await phone.press('Done');
  await phone.see('Record Menu');
  await phone.pressNotification({ messageId: 'second', data });
  await phone.press('Save Changes');
  await phone.see('Annual report', 1);
  const projects = await findTable(platform.url, 'Projects');
  // The lookup is the check: it fails if no record has the new title. No poll is needed, as the
  // app moves on to the other record after saving.
  await projects.findRecord('Survey of all clients');
});

test('shows soon what colleagues have changed while the app was away', async ({ phone, platform }) => {
  await phone.press('Client Projects');
  await phone.see('Annual report');
  await phone.putAway();
  // Without connections, the changes below cannot reach the app as they happen. It has to fetch
  // them when it comes back.
  phone.cutConnections();
  const { send, solution, table } = await colleagueAt(platform.url);
  const { id } = await table('Projects');
  // The test chooses the slug itself, so that the record below can fill the field under the same
  // key.
  const field = {
    is_new: true,
    slug: 's123456789',
    label: 'Room Number',
    field_type: 'textfield',
    params: {},
  };
  const field_position = { position: 'below', origin_slug: 'title' };
  await send('POST', 'applications/', {
    solution: (await solution('Client Projects')).id,
    name: 'Suppliers',
  });
  // The field must exist before the record that has a value for it is sent.
  await send('POST', `applications/${id}/add_field_at/`, { field, field_position });
  // The table is in the order of its due dates: the first row is in sight.
  const due_date = { to_date: { date: '2020-01-01T00:00:00Z', include_time: false } };
  const record = { title: 'Added while away', s123456789: 'Third floor', due_date };
  await send('POST', `applications/${id}/records/`, record);
  await phone.bringBack({ minutes: 60 });
  await phone.see('Suppliers');
  await phone.press('Added while away');
  await phone.see('Room Number');
  await phone.see('Third floor');
});

test('leaves nothing of a member who signs out without a network, or deletes the app', async ({ phone }) => {
  phone.system.isPushServiceDown = true;
  await phone.press('More');
  await phone.press('Logout');
  await phone.press('Logout');
  await phone.see('Log in');
  // The push service is down, so signing out cannot delete the token yet. The app has to remember
  // this and make up for it at the next start.
  expect(phone.system.deletedTokens).toBe(0);
  phone.system.isPushServiceDown = false;
  phone.restart();
  await expect.poll(() => phone.system.deletedTokens).toBe(1);

  await phone.type('Email', 'demo@kavroplenx.test');
  await phone.type('Password', PASSWORD);
  await phone.press('Log in');
  await phone.see('Client Projects');
  phone.close();
  // Together with the secrets on Android, this is what deleting the app removes. It is closed
  // first, so that it cannot write anything back.
  phone.system.settings.clear();
  // Only iPhones keep these.
  if (phone.options.os === 'android') phone.system.secrets.clear();
  phone.restart();
  await phone.see('Log in');
  // Still the one deletion from before: the start after the app was deleted adds none.
  expect(phone.system.deletedTokens).toBe(1);
});

test('asks before a changed sheet or record is pulled down', async ({ phone }) => {
  await phone.press('Client Projects');
  await phone.press('Annual report');
  await phone.press('Team');
  await phone.press('Grace Osei');
  // The choice in the sheet is not confirmed yet, so pulling it down must ask first, and Cancel
  // must keep the choice.
  await phone.swipeDown();
  await phone.see('Are you sure?');
  await phone.press('Cancel');
  await phone.press('Done');
  await phone.see('Grace Osei');
  // The sheet is closed by now. This pulls at the record itself, whose new team member is not
  // saved.
  await phone.swipeDown();
  // An iPhone does not let go of it.
  if (phone.options.os === 'android') await phone.press('Cancel');
  await phone.see('Grace Osei');
});

test.describe('on a tablet', () => {
  test.use({ window: 'tablet' });

  test('moves a card when it is dropped, and not when the system ends the drag', async ({
    phone,
    platform,
  }) => {
    const projects = await findTable(platform.url, 'Projects');
    // Reads the status from the platform each time, so a card that has merely moved on the screen
    // does not count.
    const getStatus = async () => (await projects.findRecord('Mobile banking redesign')).status;
    await phone.press('Client Projects');
    await phone.press('All Projects');
    await phone.press('Project Board');
    await phone.drag('Mobile banking redesign', 'Trail finder website', { isCancelled: true });
    expect(await getStatus()).toMatchObject({ value: 'backlog' });
    await phone.drag('Mobile banking redesign', 'Trail finder website');
    // Any status other than the first one passes. The poll gives the drop time to be saved.
    await expect.poll(getStatus).not.toMatchObject({ value: 'backlog' });
  });
});

// Makes one test for each window, so four runs with the two systems. Each needs its own describe
// block, because `test.use` holds for the block around it.
for (const window of ['phoneOnItsSide', 'splitTablet'] as const) {
  test.describe(`in a low or narrow window: ${window}`, () => {
    test.use({ window });

    // There are no expectations here: the presses are the check, as a button that cannot be
    // pressed ends the test.
    test('leaves every part of a record, a task and the profile within reach', async ({ phone }) => {
      await phone.press('Client Projects');
      await phone.press('Annual report');
      await phone.press('Due Date');
      await phone.press('Done');
      await phone.press('Progress');
      await phone.press('Done');
      await phone.press('Add: Files');
      await phone.press('Cancel');

      phone.restart();
      await phone.press('Marketing & Events');
      await phone.press('Events');
      await phone.press('Exhibition: Behind the scenes');
      await phone.press('Doors Open');
      await phone.press('Clear');

      phone.restart();
      await phone.press('My Work');
      await phone.press('Got it');
      await phone.press('New Task');
      await phone.press('Due Date');
      await phone.press('30');
      await phone.press('Done');
      await phone.press('Cancel');
      await phone.press('More');
      await phone.press('Alex Morgan');
      await phone.press('Change Password');
      await phone.press('Back');
      await phone.press('Login History');
      await phone.press('Last Week');
      await phone.inspect();
    });
  });
}

test.describe('on a small phone', () => {
  test.use({ window: 'smallPhone' });

  test('leaves room to type in a task, a filter, a long text, a checklist and a search for icons', async ({
    phone,
  }) => {
    await phone.press('My Work');
    await phone.press('Got it');
    await phone.press('New Task');
    await phone.press('Cancel');
    await phone.press('Home');
    await phone.press('Client Projects');
    await phone.press('View Settings');
    await phone.press('Filter');
    await phone.press('Add Filter');
    // The fixture inspects just the last screen. This one is gone after the restart, so it has to
    // be inspected now.
    await phone.inspect();

    phone.restart();
    await phone.press('Client Projects');
    await phone.press('Tasks');
    await phone.press('Draft the sitemap');
    await phone.press('Notes');
    await phone.press('Done');
    await phone.press('Checklist');
    await phone.press('Show a first version');
    await phone.focus(await phone.see('focused-rich-editor'));
    const toolbar = phone.place(await phone.see('Bold'));
    // The lower edge of the toolbar must lie above the keyboard. This window is 640 high and its
    // keyboard 300, so the edge must be less than 340: a top of 290 with a height of 44 gives 334
    // and passes.
    expect(toolbar.top + toolbar.height).toBeLessThan(phone.options.height - phone.options.keyboard);

    phone.restart();
    await phone.press('Client Projects');
    await phone.see('Annual report');
    await phone.press('header-title');
    await phone.press('Icon');
    await phone.press('Glyph');
    await phone.see('Search');
  });

  test('shows the last field of a long list above the keyboard', async ({ phone, platform }) => {
    const numbers = [1, 2, 3, 4, 5, 6, 7, 8];
    const clients = await workOn(platform.url, 'Clients');
    // Eight entries in each field put the last one far down the list, in a window where the
    // keyboard takes almost half of the height. The record is changed before the app opens it.
    await clients.changeRecord('Fielding & Rowe', {
      email: numbers.map((number) => `office${number}@fielding.test`),
      phone: numbers.map((number) => ({ phone_country: 'US', phone_number: `503 555 010${number}` })),
    });
    await phone.press('Client Projects');
    await phone.press('Clients');
    await phone.press('Fielding & Rowe');
    await phone.press('Email');
    await phone.press('Done');
    await phone.press('Phone');
    await phone.press('Done');

    phone.restart();
    await phone.press('More');
    await phone.press('Alex Morgan');
    await phone.press('Personal Information');
    await phone.press('About me');
    await phone.press('Add Hobby');
    await phone.press('Add Tag');
  });
});

test.describe('with the largest system text', () => {
  // Doubles the text size and leaves the window at its default, the ordinary phone.
  test.use({ fontScale: 2 });

  test('leaves room for every text of a field, a record, a task and the profile', async ({ phone }) => {
    await phone.press('Client Projects');
    await phone.press('Status');
    await phone.press('Modify Field Settings');
    await phone.press('Cancel');
    await phone.press('Annual report');
    await phone.press('Due Date');
    await phone.press('Add Time');
    await phone.press('Done');

    phone.restart();
    await phone.press('Client Projects');
    await phone.press('Tasks');
    await phone.press('grid-row');
    await phone.see('Deliverables');

    // Checks the open task before the restart replaces it, since the fixture looks at the final
    // screen only.
    await phone.inspect();
    phone.restart();
    await phone.press('My Work');
    await phone.press('Got it');
    await phone.press('New Task');
    await phone.press('Cancel');
    await phone.press('More');
    await phone.press('Alex Morgan');
    await phone.press('Add Profile Image');
    await phone.press('Cancel');
    await phone.press('Personal Information');
    await phone.press('Add Phone');
  });
});
