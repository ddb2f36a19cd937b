import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';

export interface WebViewMessageEvent {
  nativeEvent: { data: string };
}

export interface WebViewHandle {
  /** Reaches only the page that the view was given, not one that it has been led to. */
  postMessage(text: string): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** An address, or a page's own text, which then runs apart from the app and its storage. */
  source: { uri: string } | { html: string };
  /** What the page is, for screen readers. */
  title: string;
  onMessage?: (event: WebViewMessageEvent) => void;
  onLoadEnd?: () => void;
  /** Decides about each address that the page wants to lead the view to. Without it all are allowed. */
  shouldStartLoad?: (request: { url: string }) => boolean;
  /** The view grows with its page instead of scrolling. */
  fitsContent?: boolean;
  isScrollEnabled?: boolean;
  /** Lies over the view until the page is there. */
  Loader?: ComponentType;
  pointerEvents?: ViewProps['pointerEvents'];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The height that a page tells of itself, beside its other messages. */
export function readHeight(text: string): number | undefined {
  if (!text.includes('"height"')) return undefined;
  try {
    const { type, height } = JSON.parse(text) as { type?: unknown; height?: unknown };
    return type === 'height' && typeof height === 'number' ? height : undefined;
  } catch {
    return undefined;
  }
}
