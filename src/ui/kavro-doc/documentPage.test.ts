import { afterEach, expect, test, vi } from 'vitest';
import { EventName, eventEmitter } from '@/api/eventEmitter';
import { website } from '@/api/website';
import * as openUrl from '@/platform/openUrl';
import { settings } from '@/platform/settings';
import { handleShouldStartLoadWithRequest } from './handleShouldStartLoadWithRequest';
import { readKavroDocMessage } from './KavroDocPageMessage';
import { EMPTY_P_TEXT, getPlaceholderKavroDoc, isKavroDocEmpty, updateTextAlignToCenter } from './kavroDocs';

const editor = settings.KAVRO_DOC_EMBED_WIDGET_URL;
const open = vi.spyOn(openUrl, 'openUrl').mockResolvedValue();
const follow = vi.fn();
eventEmitter.on(EventName.OpenDeepLink, follow);
afterEach(() => vi.clearAllMocks());

test.each([
  { url: editor, leads: 'into the view' },
  { url: `${editor}?theme=dark`, leads: 'into the view' },
  { url: `https://other.test/?x=${editor}`, leads: 'out of the app' },
  { url: `${website}/acme/solution/s1`, leads: 'into the app' },
  { url: `${website}/shared/r1`, leads: 'out of the app' },
  { url: `https://other.test/?x=${website}/acme`, leads: 'out of the app' },
  { url: 'mailto:a@b.test', leads: 'out of the app' },
  { url: 'javascript:alert(1)', leads: 'nowhere' },
  { url: 'file:///etc/hosts', leads: 'nowhere' },
])('a link to $url leads $leads', ({ url, leads }) => {
  const isLoaded = handleShouldStartLoadWithRequest({ url });
  const ways = { 'into the view': isLoaded, 'into the app': follow.mock.calls.length === 1 };
  expect({ ...ways, 'out of the app': open.mock.calls.length === 1 }).toEqual({
    'into the view': leads === 'into the view',
    'into the app': leads === 'into the app',
    'out of the app': leads === 'out of the app',
  });
});

test.each([
  [undefined, true],
  [{}, true],
  [{ type: 'doc', content: [] }, true],
  [EMPTY_P_TEXT, true],
  [{ content: [{ attrs: { textAlign: null }, type: 'paragraph' }], type: 'doc' }, true],
  [{ type: 'doc', content: [{ type: 'paragraph', attrs: { textAlign: 'center' } }] }, false],
  [getPlaceholderKavroDoc('a').data, false],
])('whether a document is empty: %#', (doc, isEmpty) => {
  expect(isKavroDocEmpty(doc)).toBe(isEmpty);
});

test('a placeholder is escaped', () => {
  expect(getPlaceholderKavroDoc('<img src=x>').html).toContain('&lt;img src=x&gt;');
});

test('centres a document except for lists and nodes without an alignment', () => {
  const node = (type: string, textAlign: string | null) => ({ type, attrs: { textAlign } });
  const content = [node('paragraph', 'left'), node('paragraph', null), node('bullet_list', 'left')];
  const centred = updateTextAlignToCenter({ type: 'doc', content });
  expect(centred.content.map(({ attrs }) => attrs.textAlign)).toEqual(['center', null, 'left']);
});

test.each([
  ['{"type":"mention","attrs":{"id":"m1"}}', 'mention'],
  ['{"type":"change","doc":{"type":"doc"},"yjsData":""}', 'change'],
  ['{"type":"mention"}', undefined],
  ['{"type":"height","height":20}', undefined],
  ['null', undefined],
  ['[object Object]', undefined],
])('the page says %s', (data, type) => {
  expect(readKavroDocMessage({ nativeEvent: { data } })?.type).toBe(type);
});
