import axios from 'axios';
import { settings } from '@/platform/settings';
import { identityEndpoints } from './identityEndpoints';

/** The previous identity service: no new sign-ins, but its existing sessions are still refreshed. */
export const auth0 = {
  async refresh(refreshToken: string): Promise<{ accessToken: string; refreshToken?: string }> {
    const { data } = await axios.post<{ access_token: string; refresh_token?: string }>(
      identityEndpoints().auth0Token,
      { grant_type: 'refresh_token', client_id: settings.clientId, refresh_token: refreshToken },
    );
    return { accessToken: data.access_token, refreshToken: data.refresh_token };
  },
};
