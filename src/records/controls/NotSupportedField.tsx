import { NotSupported } from '@/cells/parts/NotSupported';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

/** Stands in for a control that the form does not have. */
export function NotSupportedField({ field }: FieldControlProps) {
  return (
    <FieldWrapper field={field}>
      <NotSupported />
    </FieldWrapper>
  );
}
