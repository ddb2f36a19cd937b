import { useState } from 'react';
import { EarthIcon } from '@/cells/parts/drawings';
import { FaviconImage } from '@/cells/parts/linkParts';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { useTheme } from '@/ui/theme/useTheme';
import { isValidWebAddress } from '@/utils/validators';

const SIZE = 14;
const TYPING_PAUSE = 500;

/** The icon of the site behind an address; an earth while the address is none, or has none. */
export function Favicon({ url }: { url: string }) {
  const { colors } = useTheme().currentTheme;
  // Every letter typed would ask for the icon of another site.
  const settledUrl = useDebounce(url, TYPING_PAUSE);
  const [failedUrl, setFailedUrl] = useState<string>();
  if (failedUrl === settledUrl || !isValidWebAddress(settledUrl)) {
    return <EarthIcon size={SIZE} fill={colors.icon.regentGray} />;
  }
  return <FaviconImage url={settledUrl} size={SIZE} onError={() => setFailedUrl(settledUrl)} />;
}
