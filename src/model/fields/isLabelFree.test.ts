import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { isLabelFree } from './isLabelFree';

const fields = ['Text', 'State', 'Total '].map((label) => ({
  label,
  slug: label.toLowerCase(),
  field_type: FieldType.textfield,
  params: {},
}));

test.each([
  { label: 'City', isFree: true },
  { label: 'text', isFree: false },
  { label: ' Text ', isFree: false },
  { label: 'total', isFree: false },
  { label: '  ', isFree: false },
  { label: 'TEXT', own: 'text', isFree: true }, // its own label, in other letters
  { label: 'State', own: 'text', isFree: false },
])('"$label" for $own', ({ label, own, isFree }) => {
  expect(isLabelFree(label, fields, own)).toBe(isFree);
});
