/*
 * Checks the sentences of history entries and the names put into them, in English and in several
 * other languages. The expected values are the finished texts, so a changed translation can fail
 * these tests just as changed logic can. The entries are bare objects holding what a case needs,
 * cast to the model type.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import type { MemberModel } from '@/model/people/MemberModel';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { getActionText, getUserTitle } from './sentences';

// The language belongs to the shared i18n object, so a test that switches it would otherwise
// affect those after it. Returning the promise makes Vitest wait for the switch.
afterEach(() => i18n.changeLanguage('en'));

/**
 * The result is spread into an entry and brings its parameters along; a later "parameters" in the
 * same object would replace them as a whole, which is why the form case spreads status.parameters
 * instead.
 */
const field = (slug: string, label: string) => ({ parameters: { field_from: { slug, label } } });
const status = field('status', 'Status');
const owner = field('owner', 'Owner');

// Other fields are counted by distinct slug. In the case with owner, status, title and owner, the
// repeated owner and the entry's own status drop out, leaving 2 others, and 2 + 1 gives "3
// fields". With only status in subItems, no other field is left and the sentence names the field.
test.each<[string, object, string]>([
  ['Ann Lee', { action: 'field_update', ...status }, 'Ann Lee updated Status field'],
  ['You', { action: 'field_create', ...status }, 'You created Status field'],
  ['Ann Lee', { action: 'field_update', ...status, subItems: [status] }, 'Ann Lee updated Status field'],
  [
    'Ann Lee',
    { action: 'field_update', ...status, subItems: [owner, status, field('title', 'Title'), owner] },
    'Ann Lee updated 3 fields',
  ],
  [
    'KavroPlenx Automation',
    { action: 'field_update', ...status, automation_data: { label: 'Remind' } },
    'Automation: Remind updated Status field',
  ],
  ['KavroPlenx Automation', { action: 'field_delete', ...status }, 'Automation deleted Status field'],
  [
    'KavroPlenx Form',
    { action: 'field_create', parameters: { ...status.parameters, form_data: { formLabel: 'Requests' } } },
    'KavroPlenx Form: Requests created Status field',
  ],
  ['Ann Lee', { action: 'mark_deleted', parameters: {} }, 'Ann Lee performed an action: Mark as deleted'],
  ['You', { action: 'comment', parameters: { type: 'REPLY_CREATED' } }, 'You replied to a comment'],
  ['Ann', { action: 'comment', parameters: { type: 'EMAIL_COMMENT_CREATED' } }, 'Ann commented on an email'],
  ['Ann', { action: 'communication_center_email_send', parameters: {} }, 'Ann sent an email'],
  [
    '',
    { action: 'communication_center_email_reply', parameters: { send_from: ['Bo', '<bo@x.test>'] } },
    'Email reply received from Bo <bo@x.test>',
  ],
  // Entries of a form that is no longer known.
  ['', { action: 'field_update', ...status }, 'updated Status field'],
  ['Ann Lee', { action: 'field_update', parameters: {} }, 'Ann Lee updated field'],
  ['Ann Lee', { action: 'comment', parameters: {} }, 'Ann Lee changed a comment'],
])('%s %j', (userTitle, item, sentence) => {
  expect(getActionText(item as ActivityHistoryItemModel, userTitle)).toBe(sentence);
});

/**
 * One other field besides status, so the sentences below speak of 2 fields.
 */
const fields = { action: 'field_update', ...status, subItems: [owner] };
const reply = { action: 'comment', parameters: { type: 'REPLY_CREATED' } };

// The columns are a member changing one field, the user changing several and a member replying.
// Italian shows why the user needs a separate sentence: "ha aggiornato" becomes "Hai aggiornato".
test.each([
  [
    'ja',
    'AnnがStatusフィールドを更新しました',
    'あなたが2個のフィールドを更新しました',
    'Annがコメントに返信しました',
  ],
  ['it', 'Ann ha aggiornato il campo Status', 'Hai aggiornato 2 campi', 'Ann ha risposto a un commento'],
  ['uk', 'Ann оновив(-ла) поле Status', 'Ви оновили кілька полів (2)', 'Ann відповів(-ла) на коментар'],
])('sentences in "%s"', async (language, one, ownSeveral, replied) => {
  await i18n.changeLanguage(language);
  // This has to follow the language switch. The sentence for the user is chosen by comparing the
  // title with the translated word for "You", so an English "You" would count as a member's name
  // here.
  const own = getUserTitle({ email: ['own@x.test'] } as MemberModel, 'own@x.test');
  const getText = (item: object, title: string) => getActionText(item as ActivityHistoryItemModel, title);
  expect(getText({ action: 'field_update', ...status }, 'Ann')).toBe(one);
  expect(getText(fields, own)).toBe(ownSeveral);
  expect(getText(reply, 'Ann')).toBe(replied);
});

// English simply leaves the name out, as in "updated Status field" above, while Japanese puts in a
// word for somebody.
test('other languages name an unknown member', async () => {
  await i18n.changeLanguage('ja');
  const item = { action: 'field_update', ...status } as ActivityHistoryItemModel;
  expect(getActionText(item, '')).toBe('だれかがStatusフィールドを更新しました');
});

// In order: the user's own address is found even in second place and wins over the name, an empty
// last name leaves no space behind, the first address replaces a missing name, and no member gives
// an empty title.
test.each<[Partial<MemberModel> | undefined, string]>([
  [{ fullName: { first_name: 'Ann', last_name: 'Lee' }, email: ['x@x.test', 'own@x.test'] }, 'You'],
  [{ fullName: { first_name: 'Ann', last_name: '' }, email: ['ann@x.test'] }, 'Ann'],
  [{ email: ['invited@x.test'] }, 'invited@x.test'],
  [undefined, ''],
])('the name of %j', (member, title) => {
  expect(getUserTitle(member as MemberModel | undefined, 'own@x.test')).toBe(title);
});
