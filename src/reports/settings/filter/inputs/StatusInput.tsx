/*
 * Lets the user choose statuses through `SelectInputWrapper`, using one title as both placeholder
 * and sheet header and drawing choices with `StatusItem`.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { StatusItem } from '../../choosers/StatusItem';
import { SelectInputWrapper } from './SelectInputWrapper';
import type { ValueInputProps } from './ValueInputProps';

export function StatusInput(props: ValueInputProps) {
  const { t } = useTranslation();
  const title = t('filter.select-status');
  return (
    <SelectInputWrapper
      {...props}
      placeholder={title}
      modalHeaderText={title}
      renderChoice={(choice) => <StatusItem item={choice} />}
    />
  );
}
