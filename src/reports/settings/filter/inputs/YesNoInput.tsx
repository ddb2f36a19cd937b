/*
 * Sets a yes/no condition through a sheet with a single choice. The route's params decide whether
 * "All" is offered too; the resulting options feed the row, its placeholder and the sheet, whose
 * choice goes to `onChange`.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { memberOf } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { choiceAll } from '@/model/fields/subItems';
import { SingleChoiceSheet } from '../../SingleChoiceSheet';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

export function YesNoInput({ value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  // The filter of sub-items also offers "All".
  const offersAll = Boolean(memberOf(useRoute().params, 'allChoicesSelectAvailable'));
  // The order counts: the first option is the one preselected when the value matches none.
  const options: { label: string; value: unknown }[] = [
    ...(offersAll ? [choiceAll()] : []),
    { label: t('common.yes'), value: true },
    { label: t('common.no'), value: false },
  ];
  // Compared strictly, so null or the text `'true'` matches nothing. Looking up the whole option
  // keeps a stored `false` apart from "no match", which a test of the value itself would confuse.
  const current = options.find((option) => option.value === value);
  return (
    <>
      <ValueRow
        placeholder={options
          .slice(0, 2)
          .map(({ label }) => label)
          .join(' / ')}
        onPress={() => setIsChoosing(true)}
      >
        {current?.label}
      </ValueRow>
      <SingleChoiceSheet
        testID="change-value-modal"
        isVisible={isChoosing}
        title={t('filter.choose-value')}
        options={options}
        selected={(current ?? options[0])?.value}
        onDone={onChange}
        onClose={() => setIsChoosing(false)}
      />
    </>
  );
}
