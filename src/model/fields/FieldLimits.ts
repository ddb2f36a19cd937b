/** The most fields of each kind that a table, and a sub-items field, may have. */
export interface FieldLimits {
  application: {
    total: number;
    /** Formula, rollup and count fields together. */
    calculated_fields: number;
    linkedrecordfield: number;
    lookupfield: number;
  };
  'sub-items': SubItemsFieldLimits;
}

export interface SubItemsFieldLimits {
  total: number;
  linkedrecordfield: number;
}

/** How many more fields of each kind an application may take. */
export interface AvailableFieldLimits {
  total: number;
  calculated_fields: number;
  linkedrecordfield: number;
  lookupfield: number;
  countfield: number;
  rollupfield: number;
  formulafield: number;
}
