import type { AxiosError } from 'axios';
import { settings } from '@/platform/settings';
import { isUnderAddress } from '@/utils/isUnderAddress';
import { api } from './api';

/** Whether the request was sent to the REST API with a session; invitations and the push service are not. */
export function isOfMember({ config }: Pick<AxiosError, 'config'>): boolean {
  return (
    Boolean(config?.headers.get('Authorization')) && isUnderAddress(api.getUri(config), settings.baseURL)
  );
}
