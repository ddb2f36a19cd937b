import type { PlatformData } from '../data/PlatformData.ts';
import type { RecordData } from '../data/types.ts';
import { memberOf } from '../members/memberOf.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { createDateContext, type DateContext } from './dateConditions.ts';

/** For whom records are filtered and sorted: their days, and what they may know. */
export interface ViewerContext extends DateContext {
  data: PlatformData;
  /** Undefined for somebody who looks at a template. */
  memberId: string | undefined;
  /** Whether the member sees a linked record: filters and orders must not tell what it is called otherwise. */
  sees: (record: RecordData) => boolean;
}

export function createViewerContext(request: PlatformRequest): ViewerContext {
  const { data, account, user } = request;
  return {
    data,
    memberId: memberOf(data, account, user)?.id,
    sees: (record) => request.access.seesRecord(record),
    ...createDateContext(user.timezone),
  };
}
