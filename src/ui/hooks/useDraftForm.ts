import { useEffect } from 'react';
import { type DefaultValues, type FieldValues, useForm, type UseFormReturn } from 'react-hook-form';
import { useDraft } from './useDraft';

interface Options<Values> {
  defaultValues: Values;
  mode?: 'onChange';
}

/**
 * `useForm` for the content of a sheet: like `useDraft`, it does not lose by accident what the member enters.
 *
 * @param name unique within the screen
 */
export function useDraftForm<Values extends FieldValues>(
  name: string,
  { defaultValues, ...options }: Options<Values>,
): UseFormReturn<Values> {
  const [entered, setEntered] = useDraft(name, () => defaultValues);
  const form = useForm<Values>({ ...options, defaultValues: defaultValues as DefaultValues<Values> });
  const { subscribe, reset } = form;
  useEffect(() => {
    reset(entered, { keepDefaultValues: true });
    return subscribe({ formState: { values: true }, callback: ({ values }) => setEntered(values) });
    // What was kept is read only once.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [reset, subscribe, setEntered]);
  return form;
}
