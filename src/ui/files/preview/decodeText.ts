import { forLanguage } from '@/i18n/forLanguage';

/** What Windows writes instead of UTF-8 where the letters are not those of Western Europe. */
const encodings = {
  bg: 'windows-1251',
  ru: 'windows-1251',
  uk: 'windows-1251',
  pl: 'windows-1250',
  ro: 'windows-1250',
  ja: 'shift_jis',
  zh: 'gb18030',
};

function createDecoder(encoding = 'windows-1252') {
  try {
    return new TextDecoder(encoding);
  } catch {
    // Phones know none of the encodings with several bytes for a letter.
    return new TextDecoder();
  }
}

/** The text of a file. Many from Windows have an older encoding than UTF-8: Excel writes most CSV files so. */
export function decodeText(content: Uint8Array, language: string): string {
  if (content[0] === 0xff && content[1] === 0xfe) return createDecoder('utf-16le').decode(content);
  const text = new TextDecoder().decode(content);
  return text.includes('\uFFFD') ? createDecoder(forLanguage(encodings, language)).decode(content) : text;
}
