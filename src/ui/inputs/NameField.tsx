import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { EditNameTextInput } from './EditNameTextInput';

/** The longest name of a table or a report. */
export const MAX_LENGTH = 50;

interface NameRules {
  initialName: string;
  /** Whether something else has that very name. */
  isTaken: (name: string) => boolean;
  /** The translation key of what is said then. */
  takenText: string;
}

/** A name that is needed, not too long, and different from all others. */
export function useName({ initialName, isTaken, takenText }: NameRules) {
  const { t } = useTranslation();
  const [name, setName] = useState(initialName);
  const error = getError();
  return { name, setName, error, isValid: !error };

  function getError(): string | undefined {
    if (!name) return t('validation-errors.name');
    if (name.length > MAX_LENGTH) return t('validation-errors.max-length', { $maxLength: MAX_LENGTH });
    return isTaken(name) ? t(takenText) : undefined;
  }
}

/** The field in which that name is typed. */
export function NameField({
  name,
  setName,
  error,
  testID = 'change-name-input',
}: Pick<ReturnType<typeof useName>, 'name' | 'setName' | 'error'> & { testID?: string }) {
  return (
    <EditNameTextInput
      testID={testID}
      value={name}
      onChangeText={setName}
      maxLength={MAX_LENGTH}
      isError={Boolean(error)}
      errorText={error}
    />
  );
}
