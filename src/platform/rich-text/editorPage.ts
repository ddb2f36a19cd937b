import { randomUUID } from '../randomUUID';
import editorScript from './editorScript';
import type { RichTextColors, RichTextEditorProps } from './RichTextEditor.types';

/** Apart from the other styles, because a device can change to its dark theme while the page is open. */
export const createColorStyles = (colors: RichTextColors): string => `
  html { color-scheme: ${colors.isLight ? 'light' : 'dark'}; }
  #text { color: ${colors.text}; }
  #text.empty::before { color: ${colors.placeholder}; }
  a { color: ${colors.link}; }
  blockquote { border-color: ${colors.placeholder}; }
  code { background: ${colors.code}; }`;

/**
 * The page of the rich-text editor, the same on devices and in browsers. It shows what members wrote, so it creates the
 * elements itself (`readEditorContent`) and allows no scripts but its own, which is built from `text-editor/`.
 */
export function createEditorPage({
  colors,
  fonts,
  placeholder = '',
  minHeight,
}: Pick<RichTextEditorProps, 'colors' | 'fonts' | 'placeholder'> & { minHeight: number }): string {
  const nonce = randomUUID();
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy"
  content="default-src 'none'; img-src https: data:; font-src http: https:; style-src 'unsafe-inline';
    script-src 'nonce-${nonce}'; form-action 'none'; base-uri 'none'">
<style>
  ${fonts}
  body { margin: 0; background: transparent; }
  #text { min-height: ${minHeight}px; padding: 12px; box-sizing: border-box; outline: none;
    font: 16px/24px Inter, -apple-system, Roboto, "Segoe UI", Arial, sans-serif; }
  #text.empty::before { content: attr(data-placeholder); position: absolute; pointer-events: none; }
  a[mention-id] { text-decoration: none; }
  blockquote { margin: 8px 0; padding-left: 12px; border-left: 3px solid; }
  code { padding: 1px 4px; border-radius: 4px; }
  pre { margin: 0; }
  ul, ol { margin: 4px 0; padding-left: 24px; }
  h1, h2, h3, h4, h5, h6 { margin: 8px 0 4px; line-height: 1.3; }
</style>
<style id="colors">${createColorStyles(colors)}</style>
</head>
<body>
<div id="text" hidden></div>
<script nonce="${nonce}">${editorScript}</script>
</body>
</html>`.replace('id="text"', `id="text" data-placeholder="${escapeAttribute(placeholder)}"`);
}

function escapeAttribute(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;');
}
