/*
 * Shows a stored count with its optional prefix, suffix and labels. The count is read only; a
 * field without a target application is marked as unlinked for the counter.
 */
import { observer } from 'mobx-react-lite';
import { Counter } from '@/cells/parts/Counter';
import { plainText } from '@/fields/readValue';
import { getSetting } from '@/model/fields/missingSettings';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './parts/FieldWrapper';

export const CountFieldControl = observer(function CountFieldControl({ field }: FieldControlProps) {
  // A value that gives no text counts as '0', so the counter has a number to show even before one
  // is stored.
  const count = plainText(useRecordForm().getValue(field.slug)) || '0';
  const { include_labels: isIncludeLabels, prefix, suffix, target_application: target } = field.params;
  return (
    <FieldWrapper field={field}>
      <Counter
        count={count}
        color={getSetting('countfield', field.params, 'color')}
        isIncludeLabels={isIncludeLabels}
        prefix={prefix}
        suffix={suffix}
        isUnlinkedField={!target}
        shouldShowToolTip
      />
    </FieldWrapper>
  );
});
