/*
 * Exchanges a refresh token for new tokens in a single request to the identity endpoint. A failed
 * request rejects to the caller, LoginServiceImplementation.refresh.
 */
import axios from 'axios';
import * as v from 'valibot';
import { Id, readBody } from '@/api/repairs';
import { settings } from '@/platform/settings';
import { identityEndpoints } from './identityEndpoints';

/**
 * Only access_token is required; an answer without refresh_token is still accepted.
 */
const Tokens = v.object({ access_token: Id, refresh_token: v.optional(v.string()) });

/** The previous identity service: no new sign-ins, but its existing sessions are still refreshed. */
export const auth0 = {
  async refresh(refreshToken: string): Promise<{ accessToken: string; refreshToken?: string }> {
    const { data } = await axios.post<unknown>(identityEndpoints().auth0Token, {
      grant_type: 'refresh_token',
      client_id: settings.clientId,
      refresh_token: refreshToken,
    });
    // Checks the body's shape before the fields are renamed to the names used by the app's token
    // pairs.
    const { access_token, refresh_token } = readBody(Tokens, data);
    return { accessToken: access_token, refreshToken: refresh_token };
  },
};
