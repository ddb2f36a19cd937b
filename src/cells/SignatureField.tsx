import { observer } from 'mobx-react-lite';
import type { FieldCellProps } from './FieldCellProps';
import { Signature } from './parts/Signature';
import { useIsOnBoard } from './parts/useIsOnBoard';

export const SignatureField = observer(function SignatureField({ fieldValue }: FieldCellProps) {
  return <Signature signature={fieldValue} shortWidth={useIsOnBoard()} />;
});
