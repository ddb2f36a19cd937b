import { SocialService } from '@/api/SocialService';
import type { SocialNetwork } from '@/fields/socialNetworks';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { withBusy } from '@/stores/withBusy';

const FACEBOOK_APP = 'fb://profile/';

/** The app knows its profiles by number only. */
async function openFacebookProfile(url: string): Promise<void> {
  try {
    if (await canOpenUrl(FACEBOOK_APP)) {
      await openUrl(FACEBOOK_APP + (await SocialService.getFacebookId(url)));
      return;
    }
  } catch {
    // The web page shows the same.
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
      // The address is whatever the member typed.
    }
  });
}

const socials = { openSocialNetwork };

/** Opens members' profiles on social networks. */
export function useSocials() {
  return socials;
}
