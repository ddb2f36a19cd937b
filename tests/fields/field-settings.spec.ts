import type { Page } from '@playwright/test';
import type { RunningPlatform } from '../../local-platform/startPlatform.ts';
import { TestMember } from '../../local-platform/test-controls/TestMember.ts';
import { expect, test } from '../fixtures';
import { recordForm, watchChanges } from '../records/helpers';
import { fieldSheet, openRequests } from './helpers';

const richText = (text: string) => ({
  data: { type: 'doc', content: [{ type: 'paragraph', content: [{ type: 'text', text }] }] },
  html: `<p>${text}</p>`,
});
const day = (date: string) => ({ date: `${date}T00:00:00.000Z`, include_time: false });

/** Stored settings that an editor could damage: rounded, in another notation, or more than it shows. */
const storedSettings: { [type: string]: object } = {
  textfield: { default_value: 'Hello', max_length: 40, help_doc: richText('Say hello') },
  textareafield: { default_value: 'Two\nlines' },
  emailfield: { default_value: ['ann@example.com', 'bob@example.com'] },
  linkfield: { default_value: ['example.com', 'example.org'] },
  ipaddressfield: { default_value: [{ address: '192.0.2.10', country_code: 'US' }] },
  phonefield: { default_country: 'de' },
  numberfield: { default_value: '1234.567', precision: 2, include_labels: true, prefix: 'a', suffix: 'b' },
  currencyfield: { default_value: '-99.5', display_format: '0' },
  percentfield: { default_value: 12.5 },
  numbersliderfield: { default_value: '40' },
  percentcompletefield: { default_value: '30' },
  ratingfield: { default_value: 3, include_labels: true },
  yesnofield: { default_value: true, display_format: 'yes_no_toggle' },
  datefield: { default_value: 'now+5' },
  duedatefield: { default_value: '2027-03-04' },
  daterangefield: { default_value: { from_date: day('2027-01-04'), to_date: day('2027-01-08') } },
  timefield: { default_value: '14:30:00' },
  durationfield: { default_value: 4830 }, // shown as 1 hr 21 mins
  userfield: { default_value: ['a member'] },
  statusfield: { default_value: { value: 'in_progress', label: 'Named before', updated_on: null } },
  singleselectfield: { default_value: 'choice_2' },
  multipleselectfield: { default_value: ['choice_3', 'deleted', 'choice_1'] },
  tagsfield: { choices: [{ label: 'red', value: 'r' }], default_value: ['r'] },
  colorpickerfield: {
    default_value: [
      { name: '', value: '#3A86FF' },
      { name: 'Sea', value: '#3A86FF' },
    ],
  },
};
const otherTypes = [
  'recordidfield',
  'votefield',
  'timetrackingfield',
  'filefield',
  'signaturefield',
  'fullnamefield',
  'subitemsfield',
  'firstcreatedfield',
  'lastupdatedfield',
];

async function findRequests(url: string) {
  const member = await TestMember.signedIn({ url } as RunningPlatform);
  const tables: { id: string; name: string; structure: { slug: string }[] }[] =
    await member.get('applications/');
  return { member, table: tables.find(({ name }) => name === 'Office Requests')! };
}

async function openFieldList(page: Page) {
  await openRequests(page);
  await recordForm(page).openRecord('Bigger fridge');
  await page.getByTestId('edit-record-menu').click();
  await page.getByText('Modify Fields').click();
  return page.getByTestId('modify-fields');
}

test('looking at all settings of a field changes none of them', async ({ page, platform, signIn }) => {
  test.slow();
  page.setDefaultTimeout(10_000);
  const { member, table } = await findRequests(platform.url);
  const registry = await member.get('fields-registry/');
  const types = [...Object.keys(storedSettings), ...otherTypes];
  for (const type of types) {
    const field = {
      slug: `all_${type}`,
      label: `All ${type}`,
      field_type: type,
      params: { ...registry[type].params, ...storedSettings[type] },
    };
    await member.rest('POST', `applications/${table.id}/add_field_at/`, { field, field_position: {} });
  }
  await signIn(page);
  const list = await openFieldList(page);
  const changes = watchChanges(page, 'change_field');
  const dialogs = page.getByRole('dialog');
  const { sheet, save } = fieldSheet(page);

  const labels = [...types.map((type) => `All ${type}`), 'Request', 'Equipment'];
  for (const label of labels) {
    await test.step(label, async () => {
      await list.getByText(label, { exact: true }).click();
      await sheet.waitFor();
      const tabs = await sheet.getByRole('tab').all();
      // The pages of the tabs before stay in the document.
      let opened = 0;
      for (const tab of tabs.length > 0 ? tabs : [undefined]) {
        await tab?.click();
        const openers = await sheet.locator('[aria-haspopup=dialog]').all();
        for (const opener of openers.slice(opened)) {
          opened += 1;
          const count = await dialogs.count();
          await opener.click();
          await expect(dialogs).toHaveCount(count + 1);
          const done = dialogs.last().getByTestId('right-button-wrapper');
          if (await done.isVisible()) await done.click();
          else await page.keyboard.press('Escape');
          await expect(dialogs).toHaveCount(count);
        }
      }
      await save.click();
      await expect(sheet).toBeHidden();
      expect.soft(changes.splice(0), label).toEqual([]);
    });
  }
});
