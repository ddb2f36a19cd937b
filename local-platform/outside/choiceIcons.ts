/** Choice icons, drawn from their names. The app uses the alpha channel only and applies the choice's colour. */

const FAINT = 'opacity=".3"';
const STROKE = 'fill="none" stroke="#000" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"';

const lines = (path: string) => `<path d="${path}" ${STROKE}/>`;
const ring = (attributes = '') => `<circle cx="12" cy="12" r="9" ${STROKE} ${attributes}/>`;

/** The end of an arc around the centre, clockwise from the top, as a coordinate pair. */
function pointAt(share: number, radius: number): string {
  const angle = share * 2 * Math.PI;
  return `${(12 + radius * Math.sin(angle)).toFixed(2)} ${(12 - radius * Math.cos(angle)).toFixed(2)}`;
}

function arc(share: number, radius: number): string {
  // A full circle needs two arcs: an arc that ends where it starts is not drawn.
  const half = `A${radius} ${radius} 0 0 1`;
  if (share > 0.5) return `${half} ${pointAt(0.5, radius)} ${half} ${pointAt(share, radius)}`;
  return `${half} ${pointAt(share, radius)}`;
}

const slice = (share: number) => (share ? `<path d="M12 12L${pointAt(0, 6)}${arc(share, 6)}z"/>` : '');

const dots = (filled: number) =>
  [5, 12, 19].map((x, index) => `<circle cx="${x}" cy="12" r="3" ${index < filled ? '' : FAINT}/>`).join('');

const bars = (filled: number) =>
  [0, 1, 2, 3]
    .map((index) => {
      const height = 5 + index * 4;
      const attributes = index < filled ? '' : FAINT;
      return `<rect x="${3 + index * 5}" y="${20 - height}" width="3" height="${height}" rx="1" ${attributes}/>`;
    })
    .join('');

const LOCK = 'M5 11h14v10H5zM12 15v2';

const pictures: Readonly<Record<string, string>> = {
  'status-open': ring(),
  'status-pending': ring('stroke-dasharray="3 4.07"'),
  'status-in-progress': ring() + slice(0.5),
  'status-hold': ring() + lines('M10 9v6M14 9v6'),
  'check-circle': ring() + lines('M8 12.5l3 3 5-6'),
  'close-circle': ring() + lines('M9 9l6 6M15 9l-6 6'),
  'info-baloon': lines('M4 4h16v13h-8l-4 4v-4H4zM12 8v.01M12 11v3'),
  'dot-priority-no': dots(0),
  'dot-priority-low': dots(1),
  'dot-priority-normal': dots(2),
  'dot-priority-high': dots(3),
  'bar-priority-no': bars(0),
  'bar-priority-low': bars(1),
  'bar-priority-medium': bars(2),
  'bar-priority-high': bars(3),
  'bar-priority-urgent': bars(4) + lines('M4 3v5M4 11v.01'),
  bell: lines('M6 17V11a6 6 0 0 1 12 0v6l2 1H4zM10 21h4'),
  currency: ring() + lines('M15 8.5c-4-2-6 0-6 1.5 0 3 6 1 6 4 0 2-3 3-6 1.5M12 6v12'),
  'flag-straight': lines('M5 21V4h13l-3 4.5 3 4.5H5'),
  lock: lines(`${LOCK}M8 11V7a4 4 0 0 1 8 0v4`),
  unlock: lines(`${LOCK}M8 11V7a4 4 0 0 1 7.5-2`),
  vote: lines('M7 11v10H3V11zM7 11l4-8c3 0 2.5 4 2 6h7l-2 12H7'),
  'star-fav': lines('M12 3l2.8 5.7 6.2.9-4.5 4.4 1 6.2L12 17.3 6.5 20.2l1-6.2L3 9.6l6.2-.9z'),
  archive: lines('M3 4h18v5H3zM5 9v11h14V9M10 13h4'),
};

/** Drawings for the names that end in a number. */
const series: readonly [RegExp, (step: number) => string][] = [
  [/^progress-dot-(\d+)-10$/, (step) => ring() + slice(step / 10)],
  [/^arc-(\d+)-10$/, (step) => ring(FAINT) + (step ? lines(`M${pointAt(0, 9)}${arc(step / 10, 9)}`) : '')],
  [
    /^number-icon-(\d+)$/,
    (step) =>
      `${ring()}<text x="12" y="16" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="11">${step}</text>`,
  ],
];

export function drawChoiceIcon(name: string): string | undefined {
  const drawing =
    pictures[name] ??
    series.flatMap(([pattern, draw]) => {
      const step = pattern.exec(name)?.[1];
      return step ? draw(Number(step)) : [];
    })[0];
  return drawing && `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${drawing}</svg>`;
}
