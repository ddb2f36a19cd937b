import type { KavroDocNode } from '@/model/fields/KavroDocValue';
import type { WebViewMessageEvent } from '@/platform/WebView.types';

export type KavroDocPageMessage =
  | { type: 'change'; doc: KavroDocNode; yjsData: string }
  /** The member pressed a mention. */
  | { type: 'mention'; attrs: { id: string } };

/** Parses a message of the document page; undefined for messages that the app ignores. */
export function readKavroDocMessage({ nativeEvent }: WebViewMessageEvent): KavroDocPageMessage | undefined {
  try {
    const message = JSON.parse(nativeEvent.data);
    if (message?.type === 'change' && typeof message.doc?.type === 'string') return message;
    if (message?.type === 'mention' && typeof message.attrs?.id === 'string') return message;
  } catch {
    // Other scripts on the page post messages too, not always as JSON.
  }
  return undefined;
}
