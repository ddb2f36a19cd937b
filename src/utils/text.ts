/** A flag consists of two code points. Accents, vowel signs, skin colours and joined emojis belong to what they follow. */
const FIRST_CHARACTER = /^(?:[\u{1F1E6}-\u{1F1FF}]{2}|[^](?:\p{M}|[\u{1F3FB}-\u{1F3FF}]|\u200D[^])*)/u;

/** The first character as the user sees it. */
function firstCharacter(text: string): string {
  return FIRST_CHARACTER.exec(text)?.[0] ?? '';
}

export function capitalizeFirstLetter(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

/** For a text that continues a sentence. */
export function lowerFirstLetter(text: string): string {
  return text.charAt(0).toLowerCase() + text.slice(1);
}

export function capitalizeFirstLetters(text: string): string {
  return text.toLowerCase().split(' ').map(capitalizeFirstLetter).join(' ');
}

export function getInitials(firstName?: string | null, lastName?: string | null): string {
  return (firstCharacter(firstName ?? '') + firstCharacter(lastName ?? '')).trim().toUpperCase();
}
