/*
 * Pins the base width of a grid column, before any extra room is added, for fields that depart
 * from their configured width or fall back to it. The cases build minimal fields, nested for
 * lookups, and share one assertion.
 */
import { expect, test } from 'vitest';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { gridFieldWidth } from './gridGeometry';

const field = (field_type: FieldType, params: FieldParamsModel = {}, slug = 'field'): FieldModel => ({
  slug,
  label: '',
  field_type,
  params,
});
const avatarOnly = { display_format: 'image_only', entries_allowed: 'single' } as FieldParamsModel;

// A rating of ten gets 27 * 10 = 270, while five isn't above the default scale and keeps the
// configured 150. A looked-up rating takes the lookup field's own width, whatever its scale.
test.each([
  { name: 'the title', of: field(FieldType.textfield, {}, 'title'), width: 70 },
  { name: 'a rating of ten', of: field(FieldType.ratingfield, { scale: 10 }), width: 270 },
  { name: 'a rating of five', of: field(FieldType.ratingfield, { scale: 5 }), width: 150 },
  {
    name: 'a looked-up rating of ten',
    of: field(FieldType.lookupfield, {
      target_field_structure: field(FieldType.ratingfield, { scale: 10 }),
    }),
    width: 150,
  },
  { name: 'one member as a picture', of: field(FieldType.userfield, avatarOnly), width: 50 },
  {
    name: 'a looked-up member as a picture',
    of: field(FieldType.lookupfield, { target_field_structure: field(FieldType.userfield, avatarOnly) }),
    width: 50,
  },
  {
    name: 'a looked-up phone number',
    of: field(FieldType.lookupfield, { target_field_structure: field(FieldType.phonefield) }),
    width: 224,
  },
])('the column of $name is $width wide', ({ of, width }) => {
  expect(gridFieldWidth(of)).toBe(width);
});
