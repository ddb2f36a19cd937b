/** The first character as the user sees it, even when it is a surrogate pair, as emojis are. */
function firstCharacter(text: string): string {
  return text ? String.fromCodePoint(text.codePointAt(0)!) : '';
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
