/*
 * Merges the tags of `tagsStore` into the choices of a copied field and hands that copy to
 * `SelectInputWrapper`, which then treats them like ordinary choices.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { Tag } from '@/ui/choices/Tag';
import { sortBy } from '@/utils/sortBy';
import { SelectInputWrapper } from './SelectInputWrapper';
import type { ValueInputProps } from './ValueInputProps';

/** Offers the field's own tags and those that the whole solution uses. */
export const TagInput = observer(function TagInput({ field, ...props }: ValueInputProps) {
  const { t } = useTranslation();
  const { tags } = useStores().tagsStore;
  const title = t('filter.tag');
  const fieldWithTags = useMemo(() => {
    const own = field.params.choices ?? [];
    const ownValues = new Set(own.map(({ value }) => value));
    // A tag found in both places is listed once, with the field's own label: own value `1` and
    // store ids `1` and `2` give two choices.
    const others = tags.filter(({ id }) => !ownValues.has(id)).map(({ id, label }) => ({ value: id, label }));
    // Lower case is used for sorting alone, so `beta` comes before `Zoo`.
    const choices = sortBy([...own, ...others], ({ label }) => label.toLowerCase());
    // Copies both levels, leaving the given field and its `params` unchanged.
    return { ...field, params: { ...field.params, choices } };
  }, [field, tags]);
  return (
    <SelectInputWrapper
      {...props}
      field={fieldWithTags}
      placeholder={title}
      modalHeaderText={title}
      renderChoice={({ label }) => <Tag label={label} />}
    />
  );
});
