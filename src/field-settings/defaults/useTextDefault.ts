import { useTranslation } from '@/i18n/useTranslation';
import { useDefaultValue, useLongestText, useRevalidation } from './useDefaultValue';

/** The default value of a text, which must not be longer than the field allows. */
export function useTextDefault() {
  const { t } = useTranslation();
  const maxLength = useLongestText();
  const state = useDefaultValue(
    '',
    (text) =>
      text.length <= (maxLength ?? Infinity) ||
      t('validation-errors.default-min-max-length', { $maxLength: maxLength }),
  );
  useRevalidation(maxLength);
  return [...state, maxLength] as const;
}
