import axios from 'axios';
import { settings } from '@/platform/settings';
import { share } from '@/platform/share';

/** An outside service: it gets neither the member's token nor the workspace. */
const lookup = axios.create({ baseURL: settings.FACEBOOK_ID_LOOKUP_URL, timeout: 2000 });

export class SocialService {
  /** The numeric id behind the address of a Facebook profile. */
  static async getFacebookId(url: string) {
    return (await lookup.post<{ id: string }>('/facebook-id', { query: url })).data.id;
  }

  /** Opens the system's share sheet with the text. */
  static share(message: string): Promise<void> {
    return share(message);
  }
}
