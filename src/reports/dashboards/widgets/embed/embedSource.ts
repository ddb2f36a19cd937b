type EmbedSource = { uri: string } | { html: string };

interface EmbedParams {
  url?: string;
  html_code?: string;
}

const VIEWPORT = 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no';

/** Gives every loaded page the width of the widget. */
export const INJECTED_JAVASCRIPT = `
  (() => {
    const meta = document.createElement('meta');
    meta.name = 'viewport';
    meta.content = '${VIEWPORT}';
    document.getElementsByTagName('head')[0].appendChild(meta);
  })();
  true;`;

const GOOGLE_DOCS = 'https://docs.google.com';

/** How Google shows a document of each kind without its editor. */
const googleViewParams = { spreadsheets: 'htmlembed?', presentation: 'embed?rm=minimal&' };

const LINKEDIN_POST =
  /<iframe[^<>\n]*\ssrc="https:\/\/www\.linkedin\.com\/embed\/feed\/update\/urn:li:share:[^"\n]*"/i;

export function isUriValid(text: string | undefined): text is string {
  return /^https?:\/\//.test(text ?? '');
}

/** The URL in the first `iframe` that has one. */
export function extractSrc(html: string): string | undefined {
  return /<iframe\b[^<>]*?\ssrc="([^"]*)"/i.exec(html)?.[1];
}

/**
 * Adds the "https:" that the snippets of some services leave to the page around them: `src="//www.instagram.com/embed.js"`.
 * HTML in a web view has no address, so such scripts and frames would not load.
 */
const addSchemes = (html: string) => html.replace(/\b((?:src|href)\s*=\s*["'])(?=\/\/\w)/gi, '$1https:');

export const addMetaTag = (html: string) => `<meta name="viewport" content="${VIEWPORT}">${html}`;

function addToQuery(url: string, text: string): string {
  const [page = '', ...fragment] = url.split('#');
  return [page + (page.includes('?') ? '&' : '?') + text, ...fragment].join('#');
}

/** The URL at which Google embeds a document; undefined for a shared URL that names no document. */
export function buildEmbedUrl({
  shareUrl,
  source,
  viewParams,
}: {
  shareUrl: string;
  /** The kind of document, as in the URL. */
  source: string;
  viewParams: string;
}): string | undefined {
  if (/\/(edit|view)/.test(shareUrl)) {
    const id = /\/d\/([^/?#]+)/.exec(shareUrl)?.[1];
    return id && `${GOOGLE_DOCS}/${source}/d/${id}/${viewParams}widget=true&headers=true`;
  }
  const isPublished = shareUrl.includes('/pubhtml') && !shareUrl.includes('?');
  return isPublished ? addToQuery(shareUrl, 'widget=true&headers=false') : shareUrl;
}

/** What an embed widget loads, or undefined. Google's pages are in the member's language. */
export function getEmbedWidgetSource(
  { url: pasted, html_code: html }: EmbedParams,
  language: string,
): EmbedSource | undefined {
  const url = pasted?.trim();
  if (html && LINKEDIN_POST.test(html)) {
    const uri = extractSrc(html);
    return isUriValid(uri) ? { uri } : undefined;
  }
  if (isUriValid(url)) {
    const kind = Object.entries(googleViewParams).find(([source]) =>
      url.includes(`${GOOGLE_DOCS}/${source}/`),
    );
    if (!kind) return { uri: url };
    const [source, viewParams] = kind;
    const embedUrl = buildEmbedUrl({ shareUrl: url, source, viewParams });
    return embedUrl ? { uri: addToQuery(embedUrl, `hl=${language}`) } : undefined;
  }
  return html ? { html: addMetaTag(addSchemes(html)) } : undefined;
}
