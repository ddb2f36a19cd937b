/*
 * Reads the server's answers about field limits, handing each body to readBody with the schema for
 * its shape.
 */
import * as v from 'valibot';
import type { AvailableFieldLimits, FieldLimits, SubItemsFieldLimits } from '@/model/fields/FieldLimits';
import { readBody } from './repairs';

/**
 * Numeric text does not pass: '5' is invalid, and so is NaN.
 */
const count = v.number();
const SubItemLimits = v.looseObject({ total: count, linkedrecordfield: count });
const ApplicationLimits = v.looseObject({
  total: count,
  calculated_fields: count,
  linkedrecordfield: count,
  lookupfield: count,
});
const Limits = v.looseObject({ application: ApplicationLimits, 'sub-items': SubItemLimits });
/**
 * One flat object with the four counts of ApplicationLimits and three more, so a count added there
 * becomes required here too.
 */
const AvailableLimits = v.looseObject({
  ...ApplicationLimits.entries,
  countfield: count,
  rollupfield: count,
  formulafield: count,
});

export const readLimits = (body: unknown): FieldLimits => readBody(Limits, body);
export const readAvailableLimits = (body: unknown): AvailableFieldLimits => readBody(AvailableLimits, body);
export const readSubItemLimits = (body: unknown): SubItemsFieldLimits => readBody(SubItemLimits, body);
