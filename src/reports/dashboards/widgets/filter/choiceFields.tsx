import { DEFAULT_YES, DEFAULT_YES_NO_LIST } from '@/fields/yesNoChoices';
import { useTranslation } from '@/i18n/useTranslation';
import { CheckboxFieldType } from './CheckboxFieldType';
import type { FilterFieldProps } from './FilterFieldProps';
import { isExclusion } from './tileComparison';

export function FilterWidgetStatusField({ onFilterUpdate, ...props }: FilterFieldProps) {
  const { t } = useTranslation();
  return <CheckboxFieldType {...props} title={t('filter.select-status')} onSelect={onFilterUpdate} />;
}

/** For single and multiple select fields. */
export function FilterWidgetSelectField({ onFilterUpdate, ...props }: FilterFieldProps) {
  const { t } = useTranslation();
  return <CheckboxFieldType {...props} title={t('filter.multi-select')} onSelect={onFilterUpdate} />;
}

export function FilterWidgetYesNoField({ chosen, onFilterUpdate, ...props }: FilterFieldProps) {
  const { t } = useTranslation();
  // "Is not yes" filters by "no".
  const isInverted = isExclusion(props.preset.comparison);
  return (
    <CheckboxFieldType
      {...props}
      chosen={typeof chosen === 'boolean' ? chosen !== isInverted : chosen}
      title={t('filter.choose-value')}
      customChoices={DEFAULT_YES_NO_LIST}
      isSingleSelect
      onSelect={([value]) =>
        onFilterUpdate(value === undefined ? null : (value === DEFAULT_YES.value) !== isInverted)
      }
    />
  );
}
