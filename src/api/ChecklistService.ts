import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { api } from './api';
import { Endpoint } from './Endpoint';

export class ChecklistService {
  /** Converts a rich-text document to HTML for lists and previews. */
  static async editorSerialize(data: KavroDocValue['data']) {
    return (await api.post<{ html: string }>(Endpoint.EDITOR_SERIALIZE, data)).data.html;
  }
}
