/*
 * Compares the translated tables with the English one. Each table is flattened to pairs of a full
 * key and its texts, and findFault holds each pair against the English texts under the same key.
 * It returns the first fault it meets, so a key is reported once. Texts that equal the English
 * ones pass if the word lists in sameAsEnglish cover them. A second test compares the languages of
 * the permission texts with those of the tables.
 */
import { expect, test } from 'vitest';
import permissionTexts from '../../assets/permissionTexts.json';
import { en } from './en';
import { tables, type TextTable, type Texts } from './tables';

/** Words that a language writes as English does, and keys (or their beginnings) that keep the English text. */
const sameAsEnglish: Record<string, string> = {
  every:
    'kavroplenx kavrodoc google apple pdf los angeles california john doe patrick auth.sign-up-office-365 ' +
    'field-types.address.settings.display-format-text field-types.address.multipleLineValues.street.value ' +
    'field-types.address.multipleLineValues.suite.value',
  ru: 'facebook instagram linkedin s m l ok',
  de:
    'email status filter text name export emoji normal marketing suffix login link standard ' +
    'fax video online offline version kanban terrain transit hybrid retro hardware hashtag ' +
    'dashboard tabs audio camping code computers fitness halloween hotel maritime religion ' +
    'winter tabletop gaming android word powerpoint facebook instagram linkedin twitter s m l ' +
    'a z max ok user-profile.office-location.blog ' +
    'kavro-doc.mention.team solution-edit.permissions.teams-title',
  bg: 'powerpoint kanban',
  nl:
    'word maximum minimum filter emoji log in week s m l update checklist compact camera info ' +
    'spreadsheet video avatar percentage type fax max min tags link status tag is chat code ' +
    'computers fitness halloween hotel marketing winter record records team teams menu offline ' +
    'online open later urgent ok android hardware labels water retro dashboard kanban recent a z ' +
    'facebook instagram linkedin twitter field-types.due-date.edit-modal',
  fr:
    'word minutes total maximum minimum emoji s m l options votes date compact standard image ' +
    'info local avatar fax mobile min signature multiple actions hashtag ' +
    'ok vote type solution table tables section description ' +
    'notifications certifications contact client consultant menu version code distance miles ' +
    'satellite kanban a z android facebook instagram linkedin twitter finance maintenance ' +
    'marketing services camping communication construction design halloween images interfaces ' +
    'maritime religion science social sports normal',
  it:
    'max min s a z no ok formula file fax mobile avatar standard hashtag tag team record password home menu ' +
    'editor kanban offline online facebook instagram linkedin twitter android hardware satellite social chat ' +
    'design emoji fitness halloween hotel marketing',
  ja:
    's m l ok a z android facebook instagram linkedin twitter powerpoint word ' +
    'field-types.email.settings.display-format',
  pl:
    'max min s l emoji login ok status standard hashtag ' +
    'a z alert minus minimum android halloween kanban marketing retro ' +
    'online offline facebook instagram linkedin twitter',
  pt:
    'total emoji login s m status download local avatar link fax hashtag max min a z ok item ' +
    'menu design interfaces marketing hobbies editor online offline normal kanban hardware android ' +
    'facebook instagram linkedin twitter',
  ro:
    'recent total emoji login s m l text prefix compact standard info local video avatar link ' +
    'fax max min hashtag public off a z ok minus cloud word camping chat ' +
    'design fitness halloween hotel marketing social offline online client consultant contact ' +
    'editor android hardware retro calendar kanban facebook instagram linkedin twitter normal',
  es:
    'max min s m l a z ok emoji total error no local video avatar fax hashtag color defaults editor kanban ' +
    'android facebook instagram linkedin twitter normal',
  sv:
    'powerpoint emoji s m l ok status text standard info video avatar fax prefix precision ' +
    'max min hashtag information minus camping halloween religion shopping filter team normal ' +
    'android version kanban facebook instagram linkedin twitter',
  uk:
    'emoji android word powerpoint facebook instagram linkedin twitter ' +
    'field-types.email.settings.display-format',
  zh: 'android a z',
};
/**
 * The lazy quantifiers keep neighbours apart: "{{a}} {{b}}" gives two parts, not one long one.
 * Line breaks count as parts too, so a translation has to keep their number.
 */
const HELD = /\{\{.+?\}\}|\$t\(.+?\)|<.+?>|\n/g;

/**
 * Walks a nested table and joins the segments with dots: { a: { b: 'x' } } becomes [['a.b',
 * ['x']]]. Arrays must be recognized before the recursion, or their indexes would turn into
 * segments. A single text is wrapped in a list so that callers handle one shape.
 */
function leavesOf(table: TextTable, path = ''): [key: string, texts: readonly string[]][] {
  return Object.entries(table).flatMap(([segment, node]) =>
    typeof node === 'string' || Array.isArray(node)
      ? [[path + segment, [node].flat() as string[]]]
      : leavesOf(node as TextTable, `${path}${segment}.`),
  );
}
/**
 * Besides the originals of a key, this map tells whether the key has a "_plural" neighbour.
 */
const english = new Map(leavesOf(en));

/** The placeholders, references and tags that a translation must keep, in any order. */
function heldBy(key: string, text: string): string {
  // Spaces inside the braces do not matter: "{{ count }}" and "{{count}}" both become "{count}".
  const held = (text.match(HELD) ?? []).map((part) => part.replace(/^\{\{\s*(.+?)\s*\}\}$/, '{$1}'));
  // The singular may write out the number or show it.
  const counted = english.has(`${key}_plural`) ? held.filter((part) => part !== '{count}') : held;
  // Sorting lets a translation reorder its parts. The second half catches damaged ones: "{{count}"
  // does not match HELD, so its braces are left over and differ from the original. The hyphen
  // takes the place of each part, so "{{name}} is" does not seem to begin with a space.
  return JSON.stringify([counted.sort(), text.replace(HELD, '-').match(/[{}<>]|^ | $/g)]);
}

/**
 * Expects a text that equals the English one, and tells whether that is a mistake. One word
 * outside the lists is enough: in German "Standard filter" passes, while "Standard color" does
 * not. A language without its own list, such as "hi", has just the shared one.
 */
function isLeftInEnglish(language: string, key: string, text: string): boolean {
  const same = `${sameAsEnglish.every} ${sameAsEnglish[language] ?? ''}`.split(' ');
  const words =
    text
      .replace(HELD, ' ')
      .toLowerCase()
      .match(/[a-z]+/g) ?? [];
  // Entries with a dot are beginnings of keys, not words, and excuse the text whatever it says.
  const isNamed = same.some((start) => start.includes('.') && key.startsWith(start));
  // A text of placeholders and digits alone has no words and so passes.
  return !isNamed && words.some((word) => !same.includes(word));
}

function findFault(language: string, key: string, texts: readonly string[]): string | undefined {
  // The key has to exist in English. The Texts type ensures that, and also that a translation
  // lacks none, which a walk over its own keys could not notice.
  const originals = english.get(key)!;
  // Bulgarian has search synonyms where English has none.
  if (texts.length !== originals.length && !(language === 'bg' && originals.length === 0))
    return 'another length';
  if (texts.some((text) => text.trim() === '')) return 'empty';
  // The check of the lengths has to come first, since this line reads both lists at the same
  // positions.
  if (originals.some((text, at) => heldBy(key, texts[at]!) !== heldBy(key, text))) return 'something is lost';
  // A list counts as English if all its texts are unchanged. Without the check of the length, an
  // empty list would count too, because every() is true for it.
  const isEnglish = texts.length > 0 && texts.every((text, at) => text === originals[at]);
  return isEnglish && texts.some((text) => isLeftInEnglish(language, key, text))
    ? 'still in English'
    : undefined;
}

test('every language has all texts, with the placeholders of the English ones', async () => {
  const loaders: [language: string, load: () => Texts | Promise<Texts>][] = Object.entries(tables);
  for (const [language, load] of loaders.filter(([code]) => code !== 'en')) {
    // Faults are collected instead of asserted one by one, so a failure shows all faulty keys of
    // the language.
    const faults = leavesOf(await load()).flatMap(([key, texts]) => {
      const fault = findFault(language, key, texts);
      return fault ? [`${key}: ${fault}`] : [];
    });
    expect(faults, language).toEqual([]);
  }
});

test('iPhones ask for permissions in every language', () => {
  // Only the part before the hyphen is compared, so "zh-Hans" would count as "zh". Two regions of
  // one language would give its code twice and fail the comparison, as would an entry for English,
  // which is added by hand.
  const languages = Object.keys(permissionTexts).map((tag) => tag.split('-')[0]);
  expect(['en', ...languages].toSorted()).toEqual(Object.keys(tables).toSorted());
});
