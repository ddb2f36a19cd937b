export const FieldActions = {
  addNewField: 'addNewFieldModal',
  modifyField: 'modifyFieldModal',
} as const;

export type FieldActions = (typeof FieldActions)[keyof typeof FieldActions];
