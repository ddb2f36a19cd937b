import type { TagModel } from '@/model/records/TagModel';
import { api } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';

export class TagService {
  static async getTagsBySolutionId(solutionId: string) {
    return (await api.get<TagModel[]>(Endpoint.TAGS_BY_SOLUTION + encodeURIComponent(solutionId))).data;
  }

  static async getTagsLabelBySolutionId(solutionId: string) {
    const url = query(Endpoint.TAGS_BY_SOLUTION + encodeURIComponent(solutionId), {
      fields: ['label', 'id'],
    });
    return (await api.get<Pick<TagModel, 'label' | 'id'>[]>(url)).data;
  }
}
