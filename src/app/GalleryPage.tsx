import { lazy, type ReactNode, Suspense } from 'react';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { settings } from '@/platform/settings';

const Gallery = lazy(async () => {
  // Some components send requests: use the stored session, if there is one.
  await AccessTokenProviderImplementation.rehydrateAccessToken();
  return { default: (await import('@/ui/gallery/Gallery')).Gallery };
});
const CellsGallery = lazy(async () => ({
  default: (await import('@/cells/gallery/CellsGallery')).CellsGallery,
}));
const HistoryGallery = lazy(async () => ({
  default: (await import('@/collaboration/history/values/HistoryGallery')).HistoryGallery,
}));

const isGalleryAsked = settings.ENV === 'local' && globalThis.location?.pathname === '/gallery';

/**
 * Shows the gallery of shared components at the path /gallery instead of the app, only with the local
 * platform.
 */
export function GalleryPage({ children }: { children: ReactNode }) {
  if (!isGalleryAsked) return children;
  return (
    <Suspense>
      <Gallery>
        <CellsGallery />
        <HistoryGallery />
      </Gallery>
    </Suspense>
  );
}
