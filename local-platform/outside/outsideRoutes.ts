import { toHtml } from '../documents/richText.ts';
import { pageFrame } from '../pages/pageFrame.ts';
import { illustration } from '../seed/pictures.ts';
import { notFound } from '../server/HttpError.ts';
import type { Router } from '../server/Router.ts';
import { drawChoiceIcon } from './choiceIcons.ts';
import { listLandmarks, placeDetails, suggestPlaces } from './places.ts';

const covers = 6;

/** Lookups that the platform forwards to other services: places, countries, cover pictures, HTML of documents. */
export function addLookupRoutes(router: Router) {
  router.get(
    'places/autocomplete/',
    (request) => request.user && suggestPlaces(request.query.get('input') ?? ''),
  );
  router.get('places/details/', (request) => {
    return (request.user && placeDetails(request.query.get('place_id') ?? '')) ?? notFound();
  });

  router.get('country-code-by-ip-address/', (request) => {
    const address = request.query.get('ip_address') ?? '';
    const countries = ['US', 'DE', 'GB', 'FR', 'SE', 'ES', 'IT', 'JP'];
    const isPrivate = /^(10\.|192\.168\.|127\.|172\.(1[6-9]|2\d|3[01])\.|::1$|f[cd])/i.test(address);
    const number = Number(address.split('.')[0]) || 0;
    return { address, country_code: isPrivate ? '' : countries[number % countries.length] };
  });

  router.post('editor/serialize/', (request) => request.user && { html: toHtml(request.body) });

  const cover = (id: number, origin: string) => ({
    id: String(id),
    image_url: { '962x315': `${origin}/assets/covers/${id}.svg` },
  });
  router.get('cover_templates/', (request) =>
    Array.from({ length: covers }, (_, index) => cover(index + 1, request.origin)),
  );
  router.get('cover_templates/:cover/', (request) => {
    const id = Number(request.params.cover);
    return id >= 1 && id <= covers ? cover(id, request.origin) : notFound();
  });
}

/** Third-party services that the app calls directly. */
export function addOutsideServiceRoutes(router: Router) {
  router.post('push/register/', (request) => request.user && {});
  router.post('push/unsubscribe/', (request) => request.user && {});

  router.post('lookup/facebook-id/', (request) => {
    const name = request.text('query').split('/').findLast(Boolean) ?? '';
    return { id: name ? String(parseInt(Buffer.from(name).toString('hex').slice(0, 10), 16)) : null };
  });

  router.get('s2/favicons/', (request) => {
    const domain = (request.query.get('domain') ?? '').replace(/^https?:\/\/(www\.)?/, '');
    const letter = /[a-z0-9]/i.exec(domain)?.[0]?.toUpperCase();
    if (!letter) notFound();
    request.replyHeaders['content-type'] = 'image/svg+xml';
    return badge(letter, letter.charCodeAt(0));
  });

  router.get('assets/icons/M/:icon/', (request) => {
    request.replyHeaders['content-type'] = 'image/svg+xml';
    return drawChoiceIcon(request.params.icon?.replace(/\.svg$/, '') ?? '') ?? notFound();
  });

  router.get('assets/covers/:cover/', (request) => {
    request.replyHeaders['content-type'] = 'image/svg+xml';
    return illustration(parseInt(request.params.cover ?? '', 10) || 0, '');
  });

  router.get('assets/places/', () => listLandmarks());

  for (const [path, title] of Object.entries({
    site: 'KavroPlenx',
    help: 'Help Center',
    feedback: 'Feedback',
  })) {
    const page = pageFrame(
      title,
      `<main class="card"><h1>${title}</h1><p>This page stands in for the web site.</p></main>`,
    );
    router.get(`${path}/*`, (request) => {
      request.replyHeaders['content-type'] = 'text/html; charset=utf-8';
      return page;
    });
  }
}

const badgeColors = ['#3a86ff', '#3eac40', '#ff9210', '#883cd0', '#ec506e', '#17c4c4'];

function badge(letter: string, number: number) {
  const color = badgeColors[number % badgeColors.length];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" rx="14" fill="${color}"/>
<text x="32" y="44" text-anchor="middle" font-family="sans-serif" font-size="34" font-weight="700" fill="#fff">${letter}</text></svg>`;
}
