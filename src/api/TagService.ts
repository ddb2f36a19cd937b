/*
 * Reads the tags of a solution, either whole or reduced to label and id, and repairs both kinds of
 * list with the same schema.
 */
import * as v from 'valibot';
import type { TagModel } from '@/model/records/TagModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { query } from './query';
import { createRepairs, Id, Label, orElse, Text, validItems } from './repairs';

const tagRepairs = createRepairs<TagModel>(
  v.looseObject({ id: Id, label: Label, solution: Text, records: orElse(validItems(v.string()), []) }),
  DataValidationScope.Solution,
);

export class TagService {
  static async getTagsBySolutionId(solutionId: string) {
    return tagRepairs.list((await api.get(Endpoint.TAGS_BY_SOLUTION + encodeURIComponent(solutionId))).data);
  }

  static async getTagsLabelBySolutionId(
    solutionId: string,
    alerts?: AlertOption,
  ): Promise<Pick<TagModel, 'label' | 'id'>[]> {
    const url = query(Endpoint.TAGS_BY_SOLUTION + encodeURIComponent(solutionId), {
      fields: ['label', 'id'],
    });
    // Only two fields were requested, so the schema fills in records as an empty list here. The
    // return type hides that substitute, which says nothing about the tag's real records.
    return tagRepairs.list((await api.get(url, alerts)).data);
  }
}
