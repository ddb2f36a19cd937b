import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import type { WebViewMessageEvent } from '@/platform/WebView.types';

export type KavroDocPageMessage =
  | { type: 'change'; doc: KavroDocNode; yjsData: string }
  /** The member pressed a mention. */
  | { type: 'mention'; attrs: { id: string } };

/** A message of the document page; nothing for those that mean nothing to the app. */
export function readKavroDocMessage({ nativeEvent }: WebViewMessageEvent): KavroDocPageMessage | undefined {
  try {
    const message = JSON.parse(nativeEvent.data);
    if (message?.type === 'change' && typeof message.doc?.type === 'string') return message;
    if (message?.type === 'mention' && typeof message.attrs?.id === 'string') return message;
  } catch {
    // Pages also carry the messages of their own tools.
  }
  return undefined;
}
