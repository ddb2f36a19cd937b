import { WebView } from '@/platform/WebView';
import { escapeHtml } from '@/utils/escapeHtml';

const pictures = ['svg', 'gif', 'webp'];
const documents = ['docx', 'doc', 'pptx', 'ppt', 'xlsx', 'xls', 'xps'];

/** A file may contain something else than its name says: none of these elements runs the scripts of a page. */
function getElement(url: string, extension: string): string {
  const source = `src="${escapeHtml(url)}"`;
  if (pictures.includes(extension)) return `<img ${source} alt="">`;
  if (documents.includes(extension)) return `<iframe ${source} sandbox="allow-same-origin"></iframe>`;
  return `<video ${source} controls autoplay playsinline></video>`;
}

const page = (content: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  html, body, body > * { display: block; width: 100%; height: 100%; margin: 0; border: 0; background: #fff }
  img, video { object-fit: contain }
</style>
${content}`;

/** A picture, recording or document that the system's web view can show or play. */
export function WebPlayer({ url, extension, title }: { url: string; extension: string; title: string }) {
  return <WebView source={{ html: page(getElement(url, extension)) }} title={title} />;
}
