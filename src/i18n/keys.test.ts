import { globSync, readFileSync } from 'node:fs';
import { type ESTree, parseSync, Visitor } from 'vite';
import { expect, test } from 'vitest';
import { en } from './en';
import { i18n } from './i18n';

interface QuotedText {
  file: string;
  text: string;
  /** Between tags, or in an attribute that members see or hear. */
  isShown: boolean;
}

const shownAttributes = ['title', 'label', 'placeholder', 'accessibilityLabel', 'aria-label'];

/** The texts in a file, without those of errors, which only developers read. */
function readTexts(file: string): QuotedText[] {
  const texts: QuotedText[] = [];
  const shown = new Set<ESTree.Node | null>();
  const errors: ESTree.Node[] = [];
  const add = (node: ESTree.Node, text: string) => {
    const isError = errors.some(({ start, end }) => start < node.start && node.end < end);
    if (!isError) texts.push({ file, text: text.trim(), isShown: shown.has(node) });
  };
  new Visitor({
    NewExpression(node) {
      if (node.callee.type === 'Identifier' && node.callee.name.endsWith('Error')) errors.push(node);
    },
    JSXAttribute(node) {
      if (shownAttributes.includes(String(node.name.name))) shown.add(node.value);
    },
    JSXText(node) {
      shown.add(node);
      add(node, node.value);
    },
    Literal(node) {
      if (typeof node.value === 'string') add(node, node.value);
    },
    TemplateLiteral(node) {
      add(node, node.quasis.map(({ value }) => value.cooked).join('…'));
    },
  }).visit(parseSync(file, readFileSync(file, 'utf8')).program);
  return texts;
}

const texts = globSync('src/**/*.{ts,tsx}')
  .filter((file) => !/\.test\.tsx?$|^src\/i18n\//.test(file))
  .flatMap(readTexts);

test('every key in the code has a text, or texts below it', () => {
  const isKey = /^[a-z][\w-]*(\.[\w-]+)+$/i;
  const hasText = (key: string) =>
    i18n.t(key) !== key ||
    key.split('.').reduce<unknown>((node, part) => (node as typeof en | undefined)?.[part as never], en);
  const missing = texts
    .filter(({ text }) => isKey.test(text) && Object.hasOwn(en, text.split('.')[0]!) && !hasText(text))
    .map(({ file, text }) => `${file}: ${text}`);
  // The name of a tab.
  expect(missing).toEqual(['src/people/preview/UserProfilePreview.tsx: public-user-profile.profilet']);
});

/** Layers below the screens, samples for developers, and the names of countries in their own languages. */
const unseen = /^src\/(platform|model|navigation|api)\/|\/gallery\/|\/samples\.ts$|Gallery|allCountries/;

const notTranslated = [
  // Names and patterns
  'Google Drive',
  'HH:MM',
  'KavroPlenx',
  'Mac OS X',
  'Mobile Windows',
  // Identifiers and headers
  'Bearer …',
  'Create Report',
  'Exact date',
  'Last Month',
  'Last Week',
  'Last Year',
  'No tables available',
  'Report Options',
  'Report type',
  'Settings list',
  'Switch Report Report',
  'Template list',
  '… Starred',
  // What the system says
  'Unable to open URL',
  'The sign-up does not exist any more',
  'User is not authenticated',
  // English has texts of its own for the age of notifications.
  'Today, at …',
  'Yesterday, at …',
  'This week, on …',
  // English has a name of its own for new views.
  '… View Report',
];

test('texts for members are in the tables of the languages', () => {
  const isSentence = /^([A-Z][a-z]+(\.\.\.|,? [A-Za-z…])|…,? [A-Z][a-z])/;
  const untranslated = texts
    .filter(
      ({ file, text, isShown }) => !unseen.test(file) && (isShown ? /[a-z]{2}/i : isSentence).test(text),
    )
    .filter(({ text }) => !notTranslated.includes(text))
    .map(({ file, text }) => `${file}: ${text}`);
  expect(untranslated).toEqual([]);
});
