import { NotSupported } from '@/cells/parts/NotSupported';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

/** The placeholder for types without a control. */
export function NotSupportedField({ field }: FieldControlProps) {
  return (
    <FieldWrapper field={field}>
      <NotSupported />
    </FieldWrapper>
  );
}
