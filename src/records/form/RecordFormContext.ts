import { createContext, useContext } from 'react';
import type { RecordForm } from './RecordForm';

export const RecordFormContext = createContext<RecordForm | null>(null);

/** The form around a control or edit modal. */
export function useRecordForm(): RecordForm {
  const form = useContext(RecordFormContext);
  if (!form) throw new Error('There is no record form around this component.');
  return form;
}
