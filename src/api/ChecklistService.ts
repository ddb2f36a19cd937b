import * as v from 'valibot';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { api } from './api';
import { Endpoint } from './Endpoint';
import { readBody } from './repairs';

const Serialized = v.looseObject({ html: v.string() });

export class ChecklistService {
  /** Converts a rich-text document to HTML for lists and previews. */
  static async editorSerialize(data: KavroDocValue['data']) {
    return readBody(Serialized, (await api.post(Endpoint.EDITOR_SERIALIZE, data)).data).html;
  }
}
