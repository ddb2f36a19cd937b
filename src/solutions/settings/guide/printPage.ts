import { cleanHtml } from '@/ui/rich-text/cleanHtml';

const STYLES = `
  body { font: 12pt/1.5 -apple-system, Roboto, "Segoe UI", sans-serif; color: #000; overflow-wrap: anywhere; }
  h1, h2, h3, h4, h5, h6 { line-height: 1.3; break-after: avoid; }
  blockquote { margin-left: 0; padding-left: 12pt; border-left: 2pt solid #999; }
  pre { white-space: pre-wrap; }
  img { max-width: 100%; }
  .align-center { text-align: center; }
  .align-right { text-align: right; }
  a[mention-id] { color: inherit; text-decoration: none; }
`;

/** The guide as a printable page. It may load images, but nothing that members wrote runs or opens another page. */
export function createPrintPage(html: string): string {
  return `<!doctype html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src https: data:; style-src 'unsafe-inline'">
<style>${STYLES}</style>${cleanHtml(html)}`;
}
