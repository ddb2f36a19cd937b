import { lazy, type ReactNode, Suspense } from 'react';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { settings } from '@/platform/settings';

const Gallery = lazy(async () => {
  // Some components ask the platform: they do so for whoever is signed in.
  await AccessTokenProviderImplementation.rehydrateAccessToken();
  return { default: (await import('@/ui/gallery/Gallery')).Gallery };
});
const CellsGallery = lazy(async () => ({
  default: (await import('@/cells/gallery/CellsGallery')).CellsGallery,
}));

const isGalleryAsked = settings.ENV === 'local' && globalThis.location?.pathname === '/gallery';

/** Under the path /gallery, and only with the local platform, the shared components stand in the app's place. */
export function GalleryPage({ children }: { children: ReactNode }) {
  if (!isGalleryAsked) return children;
  return (
    <Suspense>
      <Gallery>
        <CellsGallery />
      </Gallery>
    </Suspense>
  );
}
