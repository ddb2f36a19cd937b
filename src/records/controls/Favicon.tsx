import { useState } from 'react';
import { EarthIcon } from '@/cells/drawings';
import { FaviconImage } from '@/cells/linkParts';
import { useTheme } from '@/ui/theme/useTheme';
import { isValidWebAddress } from '@/utils/validators';

const SIZE = 14;

/** The icon of the site behind an address; an earth while the address is none, or has none. */
export function Favicon({ url }: { url: string }) {
  const { colors } = useTheme().currentTheme;
  const [failedUrl, setFailedUrl] = useState<string>();
  if (failedUrl === url || !isValidWebAddress(url)) {
    return <EarthIcon size={SIZE} fill={colors.icon.regentGray} />;
  }
  return <FaviconImage url={url} size={SIZE} onError={() => setFailedUrl(url)} />;
}
