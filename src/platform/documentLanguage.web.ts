/** Decides voices, the shapes of Chinese and Japanese characters, and whether the browser offers to translate. */
export function setDocumentLanguage(code: string): void {
  const page = globalThis.document?.documentElement;
  if (page) page.lang = code === 'zh' ? 'zh-Hans' : code;
}
