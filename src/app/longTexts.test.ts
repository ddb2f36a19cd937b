/*
 * Guards the functions that read stored texts against input that is very long or very deeply
 * nested. The first test runs each entry of `readers` on texts of about 200,000 characters and
 * measures its processor time; the second passes documents of 50,000 levels to functions that have
 * to return an answer rather than overflow the stack.
 */
import { expect, test } from 'vitest';
import { getItemLabel } from '@/collaboration/history/values/CheckListField';
import { getTextDifference } from '@/collaboration/history/values/textDifference';
import { getTime } from '@/fields/dates/timeZone';
import { formatNumber } from '@/fields/decimals';
import { plainText } from '@/fields/readValue';
import { toOneLine } from '@/inbox/my-work/toOneLine';
import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import { readEditorContent } from '@/platform/rich-text/editorContent';
import { getEmbedWidgetSource } from '@/reports/dashboards/widgets/embed/embedSource';
import { isPlainDocument } from '@/ui/kavro-doc/documentContent';
import { exportHtml } from '@/ui/kavro-doc/exportHtml';
import { importText } from '@/ui/kavro-doc/importText';
import { convertKavroDocHTML, getTextLengthByHtml } from '@/ui/kavro-doc/mobileHtml';
import { isEmptyOrSpaces } from '@/ui/kavro-doc/useReachTextOps';
import { readHtml } from '@/ui/rich-text/readHtml';
import { htmlToText } from '@/utils/htmlToText';
import { isEqual } from '@/utils/lists';

/** What reads the texts that other members have stored. */
const readers: Record<string, (text: string) => unknown> = {
  convertKavroDocHTML,
  formatNumber,
  getEmbedWidgetSource: (text) => getEmbedWidgetSource({ html_code: text }, 'en'),
  getItemLabel: (text) => getItemLabel({ content: { html: text } }),
  // The second text is the first 9 characters, a `b` and then the whole text again, so the two
  // share long runs that are shifted by ten characters.
  getTextDifference: (text) => getTextDifference(text, `${text.slice(0, 9)}b${text}`),
  getTextLengthByHtml,
  getTime,
  htmlToText,
  importText,
  readEditorContent,
  readHtml,
  toOneLine,
};

/**
 * `String.repeat` rounds the count down: the 7 characters of `<b></i>` are repeated 28,571 times,
 * which gives 199,997. An empty text would make the count infinite and throw.
 */
const repeat = (text: string) => text.repeat(200_000 / text.length);

test.each([
  ['blanks', `a${repeat(' ')}b`],
  ['empty lines', `a${repeat(' \n')}b`],
  ['signs that open no tag', repeat('<')],
  ['formats that do not end', repeat('<b>')],
  ['formats with the end of others', repeat('<b></i>')],
  ['documents in documents', repeat('<div class="rendered">')],
  ['LinkedIn posts', repeat('<iframe src="https://www.linkedin.com/embed/feed/update/urn:li:share:1"')],
  ['a number with many decimals', `0.${repeat('0')}1`],
  ['a date that is none', `${repeat('T')}+`],
])('a long text does not freeze what shows it: %s', (_, text) => {
  const slow = Object.entries(readers).filter(([, read]) => {
    // The time of this thread alone: the machine may be busy.
    const start = process.threadCpuUsage();
    // The result is dropped, as only the time counts. A reader that throws fails the test too.
    // Work that a reader puts off to a later task is not measured.
    read(text);
    const { user, system } = process.threadCpuUsage(start);
    // The times are in microseconds, so a reader may use up to one second.
    return user + system > 1_000_000;
  });
  // Comparing names instead of a count makes a failure list the slow readers.
  expect(slow).toEqual([]);
});

test.each(['bullet_list', 'paragraph'])('a document of thousands of levels is not read: %s', (type) => {
  let data: KavroDocNode = { type: 'text', text: 'Deep' };
  // Wraps from the inside out, without recursion. The parsed copy that `isEqual` gets below has an
  // empty innermost list where this one holds the text, so the two do differ.
  for (let level = 0; level < 50_000; level++) data = { type, content: [data] };
  expect(exportHtml(data)).toBe('');
  expect(plainText(JSON.parse('['.repeat(50_000) + ']'.repeat(50_000)))).toBe('');
  expect(isPlainDocument(data)).toBe(false);
  expect(
    isEqual(data, JSON.parse(`{"type":"${type}","content":[`.repeat(50_000) + ']}'.repeat(50_000))),
  ).toBe(false);
  // Here `false` means that the document counts as filled, although its text lies at the very
  // bottom.
  expect(isEmptyOrSpaces({ content: { data: { type: 'doc', content: [data] } } })).toBe(false);
});
