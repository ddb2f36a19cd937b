import { Config } from '@/fields/Config';
import { RowSizeEnum } from '@/fields/layoutSizes';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { UserFieldDisplayFormat } from '@/model/fields/UserFieldDisplayFormat';

export const TITLE_SLUG = 'title';
const titleItemWidth = 70;
const assignToItemWidth = 50;

/** The margin around a row's card, and its inner padding. */
export const CARD_MARGIN = 8;
export const CARD_PADDING = 16;
/** The left edge of the first column, in headers and rows. */
export const GRID_GUTTER = CARD_MARGIN + CARD_PADDING;
/** The space between columns. */
export const COLUMN_GAP = 16;

export const TITLES_HEIGHT = 34;
export const GROUP_HEADER_HEIGHT = 38;
/** The margins around all rows; the bottom one keeps the last row clear of the "add record" button. */
export const rowMargins = { marginTop: 4, marginBottom: 96 };

const RATING_SYMBOL_WIDTH = 27;
const WIDEST_SCALE_OF_DEFAULT = 5;

/** Phones always use the automatic row size. */
export function getRowSize(size: RowSizeEnum | undefined, isTablet: boolean): RowSizeEnum {
  return (isTablet && size) || RowSizeEnum.auto;
}

/** The distance of the record's title from the top of its row. */
export const titleOffsets: Record<RowSizeEnum, number> = {
  compact: 4,
  medium: 8,
  large: 12,
  'extra-large': 14,
  auto: 8,
};

/** How far the values are below the middle of their row, to leave room for the record's title. */
export const cellOffsets: Record<RowSizeEnum, number> = {
  compact: 12,
  medium: 16,
  large: 20,
  'extra-large': 24,
  auto: 12,
};

/** The result type of a lookup, rollup or formula field; any other field's own type. */
export function getFieldType(params: FieldParamsModel, fieldType: FieldType): FieldType {
  return params.target_field_structure?.field_type ?? fieldType;
}

export function fieldParams(params: FieldParamsModel): FieldParamsModel {
  return params.target_field_structure?.params ?? params;
}

/** A single member, shown as an avatar without a name. */
function isSpecificAssignToField(type: FieldType, params: FieldParamsModel): boolean {
  return (
    type === FieldType.userfield &&
    params.display_format === UserFieldDisplayFormat.avatarOnly &&
    !allowsSeveral({ field_type: type, params })
  );
}

export function gridFieldWidth({ slug, field_type: ownType, params }: FieldModel): number {
  if (slug === TITLE_SLUG) return titleItemWidth;
  const type = getFieldType(params, ownType);
  if (type === FieldType.ratingfield) {
    const scale = Number(params.scale);
    const isWide = ownType === FieldType.ratingfield && scale > WIDEST_SCALE_OF_DEFAULT;
    return isWide ? RATING_SYMBOL_WIDTH * scale : Config(ownType).width;
  }
  return isSpecificAssignToField(type, fieldParams(params)) ? assignToItemWidth : Config(type).width;
}

const ROOM_FOR_LONG_NAME = 20;
const ROOM_FOR_SECOND_MEMBER = 100;
const ROOM_FOR_TIMES = 130;

/** The width of a field's column. */
export function getColumnWidth(field: FieldModel): number {
  const type = getFieldType(field.params, field.field_type);
  const params = fieldParams(field.params);
  return gridFieldWidth(field) + (traitsOf(type).extraColumnWidth ?? getRoomForDisplay(type, params));
}

function getRoomForDisplay(type: FieldType, params: FieldParamsModel): number {
  if (type === FieldType.daterangefield) return params.include_time ? ROOM_FOR_TIMES : 0;
  if (type !== FieldType.userfield || isSpecificAssignToField(type, params)) return 0;
  const isOne = !allowsSeveral({ field_type: type, params });
  return isOne ? ROOM_FOR_LONG_NAME : ROOM_FOR_SECOND_MEMBER;
}
