import axios, { AxiosError } from 'axios';
import { api, refuseWebPage, type RestClient } from './api';
import { isOfMember } from './isOfMember';
import { isServiceFailure } from './isServiceFailure';

/**
 * Resolves to the token that replaces a refused one, or to undefined when the session has ended. Rejects when the service
 * has failed or could not be reached, or refuses to renew it.
 */
export type RenewSession = (refusedToken: string) => Promise<string | undefined>;

const SCHEME = 'Bearer ';

/**
 * Sessions outlive their access tokens: this response interceptor renews a refused token, and sends the request again.
 * Install it before the step that tells failures. Returns the function that removes it.
 *
 * @param isOfSession whether a 401 refuses the token of the session
 */
export function installRenewalStep(
  renewSession: RenewSession,
  client: Pick<RestClient, 'interceptors'> = api,
  isOfSession: (failure: AxiosError) => boolean = isOfMember,
): () => void {
  const step = client.interceptors.response.use(undefined, async (failure: AxiosError) => {
    const { config } = failure;
    if (!config || failure.response?.status !== 401 || !isOfSession(failure)) throw failure;
    const token = await renewSession(String(config.headers.get('Authorization')).slice(SCHEME.length)).catch(
      (error: unknown) => {
        // It is cancelled when the member signs out.
        if (axios.isCancel(error) || !isServiceFailure(error)) return undefined;
        const { message, code, request, response } = error as AxiosError;
        // Nobody knows whether the session has ended: the request fails like a lost connection.
        throw new AxiosError(message, code, config, request, response);
      },
    );
    if (!token) throw failure;
    config.headers.set('Authorization', SCHEME + token);
    // Not through the client: a second failure goes on to the next step, which tells it once.
    return refuseWebPage(await axios.request(config));
  });
  return () => client.interceptors.response.eject(step);
}
