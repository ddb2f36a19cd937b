import { useState } from 'react';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { isEqual } from '@/utils/lists';

const isReplaced = (before = '', now = '') => before !== '' && now !== '' && before !== now;

/** A key for the document's page, so that another document gets a new page. */
export function useUpdateKavroDoc(
  { html, yjsData, data }: KavroDocValue,
  isEditable = false,
): { webViewKey: number } {
  // Some documents are stored as a tree only. In an editor, the tree changes with each letter, and must not reload the page.
  const tree = html || isEditable ? undefined : data;
  const [shown, setShown] = useState({ html, yjsData, tree, webViewKey: 0 });
  const isOtherTree = shown.tree !== undefined && tree !== undefined && !isEqual(shown.tree, tree);
  if (shown.html !== html || shown.yjsData !== yjsData || isOtherTree) {
    const isNewDocument = isOtherTree || isReplaced(shown.html, html) || isReplaced(shown.yjsData, yjsData);
    setShown({ html, yjsData, tree, webViewKey: shown.webViewKey + (isNewDocument ? 1 : 0) });
  }
  return { webViewKey: shown.webViewKey };
}
