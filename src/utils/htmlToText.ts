import { replaceTags } from '@/platform/rich-text/replaceTags';
import { lookUp } from './lookUp';

const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' };

function decodeEntity(entity: string, name: string): string {
  if (!name.startsWith('#')) return lookUp(characters, name.toLowerCase()) ?? entity;
  const code = /^#x/i.test(name) ? Number.parseInt(name.slice(2), 16) : Number.parseInt(name.slice(1), 10);
  return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
}

/** Strips the tags from HTML and returns its text in one line: tags and line breaks become spaces. */
export function htmlToText(html: string): string {
  return replaceTags(html, ' ')
    .replaceAll(/[\n\t\r]/g, ' ')
    .replaceAll(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, decodeEntity)
    .trim();
}
