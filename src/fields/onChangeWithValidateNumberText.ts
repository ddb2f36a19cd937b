import { toPlainCharacters } from '@/utils/typedTexts';

/** Accepts whole numbers and their prefixes, so that a field can be cleared. */
export function onChangeWithValidateNumberText(
  text: string,
  onChange: (value: number | string) => void,
): void {
  const typed = toPlainCharacters(text).replace(/,(?=\d{3})/g, '');
  const number = Number.parseInt(typed, 10);
  if (!Number.isNaN(number)) onChange(number);
  else if (typed === '' || typed === '-') onChange(typed);
}
