/** Only a browser's page has a language of its own. */
export function setDocumentLanguage(_code: string): void {}
