import type { Translate } from '@/i18n/i18n';

/** The label of a button that removes an entry from a list. An entry may still be empty. */
export const removeLabel = (t: Translate, name: string | undefined) =>
  name ? t('accessibility.remove-item', { name }) : t('accessibility.remove');
