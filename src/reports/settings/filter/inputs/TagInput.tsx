import { useTranslation } from '@/i18n/useTranslation';
import { Tag } from '@/ui/choices/Tag';
import { SelectInputWrapper } from './SelectInputWrapper';
import type { ValueInputProps } from './ValueInputProps';

export function TagInput(props: ValueInputProps) {
  const { t } = useTranslation();
  const title = t('filter.tag');
  return (
    <SelectInputWrapper
      {...props}
      placeholder={title}
      modalHeaderText={title}
      renderChoice={({ label }) => <Tag label={label} />}
    />
  );
}
