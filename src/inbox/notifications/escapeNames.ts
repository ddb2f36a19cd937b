import { escapeHtml } from '@/utils/escapeHtml';

const emphasis = /(<span(?: class="(?:bold|coloredBold|capitalize)")?>|<\/span>)/;

/**
 * Members choose the names in a notification's text, so only the `span` elements of the text itself are markup: a
 * record called "Budget <Draft>" keeps its whole name.
 */
export function escapeNames(description: string): string {
  return description
    .split(emphasis)
    .map((part, index) => (index % 2 === 1 ? part : escapeHtml(part)))
    .join('');
}
