import { SocialService } from '@/api/SocialService';
import type { SocialNetwork } from '@/fields/socialNetworks';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { withBusy } from '@/stores/withBusy';

const FACEBOOK_APP = 'fb://profile/';

/** The Facebook app opens profiles by numeric id only. */
async function openFacebookProfile(url: string): Promise<void> {
  try {
    if (await canOpenUrl(FACEBOOK_APP)) {
      await openUrl(FACEBOOK_APP + (await SocialService.getFacebookId(url)));
      return;
    }
  } catch {
    // Fall back to the web page.
  }
  await openUrl(url);
}

async function openSocialNetwork(url: string, type: SocialNetwork): Promise<void> {
  if (!url) return;
  await withBusy(async () => {
    try {
      if (!(await canOpenUrl(url))) return;
      await (type === 'facebook' ? openFacebookProfile(url) : openUrl(url));
    } catch {
      // Members can type anything as the URL.
    }
  });
}

const socials = { openSocialNetwork };

/** Opens members' social media profiles. */
export function useSocials() {
  return socials;
}
