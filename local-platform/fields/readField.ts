import type { Field } from '../data/types.ts';
import { invalid } from '../server/HttpError.ts';
import { fieldTypes } from './registry.ts';

const isObject = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A field as a request describes it. Whoever saves a record reads the fields of all tables that may depend on it, so a
 * malformed one would stop everybody in the workspace.
 */
export function readField(sent: unknown): Field {
  const field = (isObject(sent) ? sent : {}) as Field;
  const { slug, label, field_type, params = {} } = field;
  if (![slug, label, field_type].every((text) => typeof text === 'string' && text !== ''))
    invalid({ field: ['A slug, a label and a type are needed.'] });
  if (!Object.hasOwn(fieldTypes, field_type)) invalid({ field: ['There is no such type of field.'] });
  const isList = (value: unknown) => value == null || (Array.isArray(value) && value.every(isObject));
  if (!isObject(params) || ![params.choices, params.nested, params.structure].every(isList))
    invalid({ field: ['Its settings are not valid.'] });
  const columns = params.structure as Field[] | null | undefined;
  return { ...field, params: { ...params, ...(columns && { structure: columns.map(readField) }) } };
}
