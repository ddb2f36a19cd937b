import { i18n } from '@/i18n/i18n';
import { WebView } from '@/platform/WebView';
import { escapeHtml } from '@/utils/escapeHtml';
import { SimpleLoader } from '../../feedback/SimpleLoader';
import { useLoad } from '../../hooks/useLoad';
import { decodeText } from './decodeText';
import { PreviewFailure } from './PreviewFailure';

async function readText(url: string, signal: AbortSignal): Promise<string> {
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`The file was refused with status ${response.status}`);
  return decodeText(new Uint8Array(await response.arrayBuffer()), i18n.language);
}

/**
 * The file is shown as written, but nothing in it runs or is loaded: the page of a file has an address with the key to
 * all files of the member who reads it.
 */
const page = (html: string) => `<!doctype html>
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; style-src 'unsafe-inline'; img-src data:">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, iframe { display: block; width: 100%; height: 100%; margin: 0; border: 0; background: #fff }</style>
<iframe sandbox="" srcdoc="${escapeHtml(html)}"></iframe>`;

const toHtml = (text: string) => `<pre style="white-space: pre-wrap">${escapeHtml(text)}</pre>`;

/** The text of a file, or the page that an HTML file describes. */
export function TextPlayer({ url, isPage, title }: { url: string; isPage: boolean; title: string }) {
  const { data, hasFailed, retry } = useLoad(url, (signal) => readText(url, signal));
  if (hasFailed) return <PreviewFailure onRetry={retry} />;
  if (data === undefined) return <SimpleLoader backgroundColor="transparent" />;
  return <WebView source={{ html: page(isPage ? data : toHtml(data)) }} title={title} />;
}
