import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { api } from './api';
import { Endpoint } from './Endpoint';

export class ChecklistService {
  /** Turns a document tree into the HTML that lists and previews show. */
  static async editorSerialize(data: KavroDocValue['data']) {
    return (await api.post<{ html: string }>(Endpoint.EDITOR_SERIALIZE, data)).data.html;
  }
}
