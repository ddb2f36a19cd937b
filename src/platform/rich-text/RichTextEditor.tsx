import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, TextInput, View } from 'react-native';
import { isFromPage } from '../isFromPage';
import { WebView } from '../WebView';
import type { WebViewHandle } from '../WebView.types';
import { readEditorContent } from './editorContent';
import { createColorStyles, createEditorPage } from './editorPage';
import {
  MessageType,
  type RichTextAction,
  type RichTextEditorProps,
  type RichTextMessage,
} from './RichTextEditor.types';

interface PageMessage {
  type?: string;
  html?: string;
  data?: string;
  mentionId?: string;
  address?: string;
  actions?: RichTextAction[];
  y?: number;
}

function readMessage(text: string): PageMessage {
  try {
    return JSON.parse(text) as PageMessage;
  } catch {
    return {};
  }
}

const { unseen } = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 } });

/** Edits formatted text with mentions. The editor is a web page of its own, isolated from the app. */
export function RichTextEditor({
  ref,
  initialHTML,
  label,
  placeholder,
  colors,
  fonts,
  minHeight = 120,
  autoFocus = false,
  isReadOnly = false,
  testID,
  ...handlers
}: RichTextEditorProps) {
  const view = useRef<WebViewHandle>(null);
  const isStarted = useRef(false);
  const shouldStartFocused = useRef(autoFocus);
  /** The page can load again: when the system has ended its process, or when the page around it moves it. */
  const typedHTML = useRef<string>(undefined);
  // A new source would reload the page and lose the text: a later placeholder is ignored, and new colours are sent to the page.
  const [source] = useState(() => ({ html: createEditorPage({ colors, fonts, placeholder, minHeight }) }));
  /** What is typed before the page has loaded. Devices show no keyboard until then. */
  const earlyText = useRef('');
  const [takesEarlyText, setTakesEarlyText] = useState(autoFocus && Platform.OS === 'web');
  const send = (message: object) => view.current?.postMessage(JSON.stringify(message));
  const giveFocus = () => {
    view.current?.focus();
    send({ type: 'FOCUS', typed: earlyText.current });
    earlyText.current = '';
    setTakesEarlyText(false);
  };

  const colorStyles = createColorStyles(colors);
  const sendColors = () => send({ type: 'COLORS', styles: colorStyles });
  useEffect(sendColors, [colorStyles]);

  useImperativeHandle(ref, () => ({
    run: (name, value) => send({ type: 'ACTION', name, value }),
    sendAction: (type, _name, value) => send({ type: 'ACTION', name: type, value }),
    focus() {
      // Before the page has its text, the cursor would end up in front of it, or nowhere.
      if (isStarted.current) giveFocus();
      else shouldStartFocused.current = true;
    },
  }));

  const receive = (text: string) => {
    const { type, html = '', data = '', actions = [], y = 0, mentionId, address = '' } = readMessage(text);
    if (type === 'READY') {
      sendColors();
      const content = readEditorContent(typedHTML.current ?? initialHTML);
      const endsOnEnter = handlers.onSubmit !== undefined;
      const getsFocus = shouldStartFocused.current;
      send({ type: 'START', content, label, isReadOnly, endsOnEnter, getsFocus });
    } else if (type === 'STARTED') {
      isStarted.current = true;
      if (shouldStartFocused.current) giveFocus();
    } else if (type === 'CHANGE') {
      typedHTML.current = html;
      handlers.onChange(html);
    } else if (type === 'ACTIVE') handlers.onActiveActions?.(actions);
    else if (type === 'CURSOR') handlers.onCursor?.(y);
    else if (type === 'LINK') handlers.onLinkPress?.(address);
    else if (type === 'SUBMIT') {
      typedHTML.current = '';
      handlers.onSubmit?.();
    } else if (type === 'INPUT') handlers.onInput?.({ data });
    else if (type === MessageType.useMention || type === MessageType.mentionSelect) {
      handlers.onMessage?.({ type, mentionId } satisfies RichTextMessage);
    }
  };
  return (
    <View>
      {takesEarlyText ? (
        <TextInput
          autoFocus
          multiline
          accessibilityLabel={label}
          onChangeText={(text) => {
            earlyText.current = text;
          }}
          style={unseen}
        />
      ) : null}
      <WebView
        ref={view}
        testID={testID}
        title={label}
        source={source}
        fitsContent
        isScrollEnabled={false}
        style={{ minHeight }}
        // No other page may take the editor's place, and what is typed in it.
        shouldStartLoad={({ url }) => isFromPage(url, source)}
        onEarlyLetter={(typed) => send({ type: 'FOCUS', typed })}
        onMessage={({ nativeEvent }) => receive(nativeEvent.data)}
      />
    </View>
  );
}
