import { pageFrame } from './pageFrame.ts';

/**
 * The rich-text document editor: shows the document from a start message and sends a message after each change.
 * Its documents have the platform's own format. After "@" it offers the people of the start message.
 */
export function editorPage() {
  return pageFrame(
    'Document',
    `<div id="editor"></div><div id="people" role="listbox" hidden></div><style>${styles}</style>
      <script src="editor.js"></script>`,
  );
}

const styles = `
  body { background: transparent; }
  #editor { min-height: 1.5em; padding: 12px 16px; outline: none; }
  #editor.empty::before { content: attr(data-placeholder); position: absolute; opacity: 0.5; pointer-events: none; }
  #editor > :first-child { margin-top: 0; }
  #editor > :last-child { margin-bottom: 0; }
  #editor p { margin: 1em 0; }
  #editor li > p, #editor blockquote > p { margin: 0; }
  #editor blockquote { margin: 1em 0; padding-left: 12px; border-left: 3px solid light-dark(#c4cfd8, #5a5b5e); }
  .locked, .box { padding: 2px 8px; border-radius: 6px; opacity: 0.7; background: light-dark(#e9eef2, #38393b); }
  a { color: light-dark(#0c41f3, #dce8ff); }
  a[mention-id] { color: light-dark(#3a86ff, #dce8ff); text-decoration: none; font-weight: 600; }
  #people { position: absolute; left: 12px; right: 12px; max-width: 320px; max-height: 240px; overflow: auto; padding: 4px;
    border-radius: 8px; background: light-dark(#fff, #2c2c2e); box-shadow: 0 2px 12px rgba(0, 0, 0, 0.3); }
  #people button { height: 40px; margin: 0; padding: 0 12px; border-radius: 6px; text-align: left; font-weight: 400;
    background: transparent; color: inherit; }
  #people button:first-child { background: light-dark(#e9eef2, #38393b); }
`;
