import type { Field } from '../data/types.ts';

const limits = {
  application: { total: 200, calculated_fields: 30, linkedrecordfield: 20, lookupfield: 50 },
  subItems: { total: 20, linkedrecordfield: 5 },
};

export function fieldLimits() {
  return { application: limits.application, 'sub-items': limits.subItems };
}

/** How many more fields can be added to an application: in total, and of the limited types. */
export function remainingFields(structure: Field[]) {
  const { application } = limits;
  const count = (...types: string[]) => structure.filter((field) => types.includes(field.field_type)).length;
  const calculated = application.calculated_fields - count('formulafield', 'rollupfield', 'countfield');
  return {
    total: application.total - structure.length,
    calculated_fields: calculated,
    linkedrecordfield: application.linkedrecordfield - count('linkedrecordfield'),
    lookupfield: application.lookupfield - count('lookupfield'),
    countfield: calculated,
    rollupfield: calculated,
    formulafield: calculated,
  };
}

export function remainingSubItemFields(structure: Field[]) {
  const linked = structure.filter((field) => field.field_type === 'linkedrecordfield').length;
  return {
    total: limits.subItems.total - structure.length,
    linkedrecordfield: limits.subItems.linkedrecordfield - linked,
  };
}
