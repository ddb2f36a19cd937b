/*
 * Pins down what an embed widget loads for given parameters. The first table passes a single
 * pasted address, the second passes HTML snippets, alone or beside an address. An expected
 * undefined means that nothing is loaded.
 */
import { expect, test } from 'vitest';
import { addMetaTag, getEmbedWidgetSource } from './embedSource';

const google = 'https://docs.google.com';
/**
 * Built anew from the document's ID, so the editor path, the account part and the gid of the
 * pasted address are gone. The language comes last because it is added after the view parameters.
 */
const sheet = `${google}/spreadsheets/d/ID/htmlembed?widget=true&headers=true&hl=de`;

// A published sheet gets the widget parameters only while it has no query of its own, but the
// language in either case. An address with a fragment shows that the query must go before the "#".
// Addresses outside the two handled Google kinds come back unchanged apart from the trimming.
test.each([
  [`${google}/spreadsheets/d/ID/edit#gid=0`, sheet],
  [`${google}/spreadsheets/d/ID/edit?gid=0#gid=0`, sheet],
  // The address of a member with two accounts.
  [`${google}/spreadsheets/u/1/d/ID/edit`, sheet],
  [`${google}/spreadsheets/edit`, undefined],
  [
    `${google}/spreadsheets/d/e/ID/pubhtml`,
    `${google}/spreadsheets/d/e/ID/pubhtml?widget=true&headers=false&hl=de`,
  ],
  [`${google}/spreadsheets/d/e/ID/pubhtml?gid=0`, `${google}/spreadsheets/d/e/ID/pubhtml?gid=0&hl=de`],
  [
    `${google}/presentation/d/ID/view`,
    `${google}/presentation/d/ID/embed?rm=minimal&widget=true&headers=true&hl=de`,
  ],
  [`${google}/presentation/d/ID`, `${google}/presentation/d/ID?hl=de`],
  [`${google}/presentation/d/ID#slide=2`, `${google}/presentation/d/ID?hl=de#slide=2`],
  [`${google}/document/d/ID/edit`, `${google}/document/d/ID/edit`],
  ['https://example.test/spreadsheets/d/ID/edit', 'https://example.test/spreadsheets/d/ID/edit'],
  ['http://example.test', 'http://example.test'],
  [' https://example.test\n', 'https://example.test'], // pasted from a mail
  ['HTTPS://example.test', undefined],
  ['example.test', undefined],
  ['javascript:alert(1)//https://', undefined],
  ['', undefined],
])('the address %s loads %s', (url, uri) => {
  // Passes an expected undefined through, where a plain object would ask for a source without an
  // address.
  expect(getEmbedWidgetSource({ url }, 'de')).toEqual(uri && { uri });
});

const post = 'https://www.linkedin.com/embed/feed/update/urn:li:share:7';
const frame = `<iframe height="500" src="${post}" title="Post"></iframe>`;
/**
 * Uses the real addMetaTag, so these rows check the HTML after the tag and not the wording of the
 * tag.
 */
const page = (html: string) => ({ html: addMetaTag(html) });

// The post beside another frame gives undefined because the LinkedIn pattern matches the second
// frame, while the address is read from the first one, "/a". The pattern does not cross line
// breaks, so a post split over lines stays HTML. In the snippet, "//a.test" gets a scheme, but
// "/a//b" does not, as it starts with a single slash.
test.each([
  ['a LinkedIn post', { html_code: `<p>${frame}</p>` }, { uri: post }],
  ['a LinkedIn post instead of an address', { html_code: frame, url: 'https://a.test' }, { uri: post }],
  [
    'a LinkedIn post beside a frame without a valid address',
    { html_code: `<iframe src="/a"></iframe>${frame}` },
    undefined,
  ],
  [
    'a LinkedIn post over several lines',
    { html_code: frame.replace(' ', '\n') },
    page(frame.replace(' ', '\n')),
  ],
  ['any other HTML', { html_code: '<b>Hi</b>' }, page('<b>Hi</b>')],
  [
    'a snippet whose script has no scheme',
    { html_code: '<a href="/a//b">Post</a><script async src="//a.test/embed.js"></script>' },
    page('<a href="/a//b">Post</a><script async src="https://a.test/embed.js"></script>'),
  ],
  ['HTML in place of an invalid address', { html_code: '<b>Hi</b>', url: 'a.test' }, page('<b>Hi</b>')],
  [
    'an address rather than HTML',
    { html_code: '<b>Hi</b>', url: 'https://a.test' },
    { uri: 'https://a.test' },
  ],
  ['nothing', { html_code: '' }, undefined],
])('%s', (_, params, source) => {
  expect(getEmbedWidgetSource(params, 'en')).toEqual(source);
});
