import { useState } from 'react';
import { useDebounce } from '@/ui/hooks/useDebounce';
import { useTheme } from '@/ui/theme/useTheme';
import { getHost, isValidWebAddress } from '@/utils/validators';
import { EarthIcon } from './drawings';
import { FaviconImage } from './linkParts';

const SIZE = 14;
const TYPING_PAUSE = 500;

/** The favicon of a URL's site; a globe icon when the URL is invalid or has no favicon. */
export function Favicon({ url }: { url: string }) {
  const { colors } = useTheme().currentTheme;
  // Debounced, because otherwise every typed letter would request another site's icon.
  const settledUrl = useDebounce(url, TYPING_PAUSE);
  const host = getHost(settledUrl);
  const [failedHost, setFailedHost] = useState<string>();
  if (failedHost === host || !isValidWebAddress(settledUrl)) {
    return <EarthIcon size={SIZE} fill={colors.icon.regentGray} />;
  }
  return <FaviconImage host={host} size={SIZE} onError={() => setFailedHost(host)} />;
}
