import { WebView } from '@/platform/WebView';
import { escapeHtml } from '@/utils/escapeHtml';

const page = (url: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, iframe { display: block; width: 100%; height: 100%; margin: 0; border: 0; background: #fff }</style>
<iframe src="${escapeHtml(url)}" allow="autoplay; encrypted-media" allowfullscreen></iframe>`;

/** A file that the system's web view can show or play. */
export function WebPlayer({ url, title }: { url: string; title: string }) {
  return <WebView source={{ html: page(url) }} title={title} />;
}
