import { useState } from 'react';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';

const isReplaced = (before = '', now = '') => before !== '' && now !== '' && before !== now;

/** A key for the document's page, so that another document gets a new page. */
export function useUpdateKavroDoc({ html, yjsData }: KavroDocValue): { webViewKey: number } {
  const [shown, setShown] = useState({ html, yjsData, webViewKey: 0 });
  if (shown.html !== html || shown.yjsData !== yjsData) {
    const isNewDocument = isReplaced(shown.html, html) || isReplaced(shown.yjsData, yjsData);
    setShown({ html, yjsData, webViewKey: shown.webViewKey + (isNewDocument ? 1 : 0) });
  }
  return { webViewKey: shown.webViewKey };
}
