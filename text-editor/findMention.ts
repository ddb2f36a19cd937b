/**
 * What is typed behind an "@" that begins a mention, up to the cursor. Behind a letter or number it belongs to an e-mail
 * address, except in scripts without capitals: Japanese and Chinese have no blanks between words.
 */
export function findMention(textBefore: string): string | undefined {
  return /(?:^|[^\p{Lu}\p{Ll}\p{N}._%+-])@([^@]{0,40})$/u.exec(textBefore)?.[1];
}
