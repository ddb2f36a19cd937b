/** The maximum number of fields of each kind in a table and in a sub-items field. */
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

/** How many more fields of each kind can be added to an application. */
export interface AvailableFieldLimits {
  total: number;
  calculated_fields: number;
  linkedrecordfield: number;
  lookupfield: number;
  countfield: number;
  rollupfield: number;
  formulafield: number;
}
