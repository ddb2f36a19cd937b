/*
 * Supplies `SelectInputWrapper` with a placeholder and a way to draw a choice, namely as a select
 * field that has just this one choice; the wrapper looks after the selection and the sheet.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Comparisons } from '@/model/reports/Comparisons';
import { SingleSelectField, styles } from '@/ui/choices/SingleSelectField';
import { SelectInputWrapper } from './SelectInputWrapper';
import type { ValueInputProps } from './ValueInputProps';

/** For single and multiple select fields. */
export function SelectInput(props: ValueInputProps) {
  const { t } = useTranslation();
  const { comparison, field } = props;
  // Decides the placeholder alone. The wrapper tests the same two comparisons to allow one choice
  // or several, so both places must agree.
  const isSingle = comparison === Comparisons.is || comparison === Comparisons.is_not;
  return (
    <SelectInputWrapper
      {...props}
      placeholder={t(isSingle ? 'filter.single-select' : 'filter.select-from-list')}
      renderChoice={(choice) => (
        <SingleSelectField
          fieldValue={choice.value}
          params={{ choices: [choice], display_format: field.params.display_format }}
          style={styles.singleSelectItem}
          hasMargin={false}
        />
      )}
    />
  );
}
