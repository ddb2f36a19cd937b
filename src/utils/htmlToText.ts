const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' };

function decodeEntity(entity: string, name: string): string {
  if (!name.startsWith('#')) return characters[name.toLowerCase()] ?? entity;
  const code = /^#x/i.test(name) ? Number.parseInt(name.slice(2), 16) : Number.parseInt(name.slice(1), 10);
  return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity;
}

/** The words of a piece of HTML in one line: a blank for every tag and line break. */
export function htmlToText(html: string): string {
  return html
    .replaceAll(/<[^>]+>|[\n\t\r]/g, ' ')
    .replaceAll(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, decodeEntity)
    .trim();
}
