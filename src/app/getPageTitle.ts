import { navigationRef } from '@/navigation/navigationRef';
import { sheetScreens, transparentScreens } from './screens';

const NAME = 'KavroPlenx';
const screensOverPages = new Set<string>([...sheetScreens, ...transparentScreens].map(({ name }) => name));

let title = NAME;

/** What a browser shows on its tab: the heading of the page, also while a sheet is open above it. */
export function getPageTitle(options?: { title?: string }): string {
  const { routes, index = 0 } = navigationRef.getRootState() ?? {};
  if (!screensOverPages.has(routes?.[index]?.name ?? '')) {
    title = options?.title ? `${options.title} – ${NAME}` : NAME;
  }
  return title;
}
