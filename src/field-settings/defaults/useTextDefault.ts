import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { useDefaultValue, useLongestText, useRevalidation } from './useDefaultValue';

/** The default value of a text, which must not be longer than the field allows. */
export function useTextDefault() {
  const { t } = useTranslation();
  const maxLength = useLongestText();
  // Other clients may have stored a number.
  const [text, setText, error] = useDefaultValue(
    '',
    (value) =>
      plainText(value).length <= (maxLength ?? Infinity) ||
      t('validation-errors.default-min-max-length', { $maxLength: maxLength }),
  );
  useRevalidation(maxLength);
  return [plainText(text), setText, error, maxLength] as const;
}
