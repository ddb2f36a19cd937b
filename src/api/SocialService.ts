import axios from 'axios';
import { i18n } from '@/i18n/i18n';
import { settings } from '@/platform/settings';
import { share } from '@/platform/share';

/** A third-party service: a client of its own, so that it gets neither the access token nor the workspace. */
const lookup = axios.create({ baseURL: settings.FACEBOOK_ID_LOOKUP_URL, timeout: 2000 });

export class SocialService {
  /** The numeric id of a Facebook profile URL. */
  static async getFacebookId(url: string) {
    return (await lookup.post<{ id: string }>('/facebook-id', { query: url })).data.id;
  }

  static share(message: string): Promise<void> {
    return share(message, i18n.t('common.copied'));
  }
}
