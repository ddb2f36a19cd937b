import { expect, test } from 'vitest';
import type { FieldParamsModel } from './FieldModel';
import { FieldType } from './FieldType';
import { withoutMissing } from './missingSettings';

test.each<{ type: FieldType; stored: FieldParamsModel; kept: FieldParamsModel }>([
  // The sheet would show a duration without units, which cannot be saved.
  {
    type: FieldType.durationfield,
    stored: { duration_format: '', display_format: null, required: false },
    kept: { required: false },
  },
  // Null has a meaning of its own: as many decimals as the number has.
  { type: FieldType.numberfield, stored: { precision: null }, kept: { precision: null } },
  { type: FieldType.currencyfield, stored: { precision: null, prefix: '' }, kept: { prefix: '' } },
])('the settings that a $type has', ({ type, stored, kept }) => {
  expect(withoutMissing(type, stored)).toEqual(kept);
});
