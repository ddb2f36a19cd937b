import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { getCardFields } from './getCardFields';

/** A setting of the picker's own if there is one, otherwise that of the field. */
export function getOwnOr<Item>(own: unknown, shown: readonly Item[] | null | undefined): readonly Item[] {
  return Array.isArray(own) && own.length > 0 ? (own as Item[]) : (shown ?? []);
}

/** The fields on the picker's cards, besides the title. */
export function getPickerFields(params: FieldParamsModel, structure?: readonly FieldModel[]): FieldModel[] {
  return getCardFields(getOwnOr(params.select_record_modal_visible_fields, params.visible_fields), structure);
}
