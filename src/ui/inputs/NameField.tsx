import { useState } from 'react';
import { Platform } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { trimTyped } from '@/utils/typedTexts';
import { useDraft } from '../hooks/useDraft';
import { EditNameTextInput } from './EditNameTextInput';
import { useAutoFocus } from './useAutoFocus';

/** The maximum length of a table's or report's name. */
export const MAX_LENGTH = 50;

interface NameRules {
  /** Shown until the member types: a name that others change meanwhile is not put back. */
  initialName: string;
  /** Whether the name is already in use. */
  isTaken: (name: string) => boolean;
  /** The translation key of the error shown then. */
  takenText: string;
  /** What is sent with the name. When it is changed after a failure, that is a new request, which needs a free name. */
  options?: unknown;
}

/** State and validation of a name that is required, limited in length and unique. Blanks around it do not count. */
export function useName({ initialName, isTaken, takenText, options }: NameRules) {
  const { t } = useTranslation();
  const [typed, setName] = useDraft<string | undefined>(`name of ${initialName}`, () => undefined);
  const [sent, setSent] = useState<string>();
  const text = typed ?? initialName;
  const name = trimTyped(text);
  const request = JSON.stringify([name, options]);
  const error = getError();
  /** Call this before the name is sent: what gets it may be pushed before the answer, which may also be lost. */
  const noteSent = () => setSent(request);
  return {
    text,
    name,
    typedName: typed === undefined ? undefined : trimTyped(typed),
    setName,
    error,
    isValid: !error,
    noteSent,
  };

  function getError(): string | undefined {
    if (!name) return t('validation-errors.name');
    if (name.length > MAX_LENGTH) return t('validation-errors.max-length', { $maxLength: MAX_LENGTH });
    return request !== sent && isTaken(name) ? t(takenText) : undefined;
  }
}

/** The text field for `useName`. */
export function NameField({
  text,
  setName,
  error,
  hasFocus = false,
  onSubmit,
  testID = 'change-name-input',
}: Pick<ReturnType<typeof useName>, 'text' | 'setName' | 'error'> & {
  /** For a thing that was just created: what is typed replaces its standard name. */
  hasFocus?: boolean;
  /** Called by the keyboard's return key while the name is valid. */
  onSubmit?: () => void;
  testID?: string;
}) {
  const input = useAutoFocus(hasFocus);
  const [standardName] = useState(text);
  return (
    <EditNameTextInput
      testID={testID}
      inputRef={input}
      // Shows the input from the start, where it would first be a text. Elsewhere the sheet's opening would undo the selection.
      autoFocus={hasFocus && Platform.OS === 'android'}
      selectTextOnFocus={hasFocus && text === standardName}
      value={text}
      onChangeText={setName}
      onSubmitEditing={error ? undefined : onSubmit}
      maxLength={MAX_LENGTH}
      isError={Boolean(error)}
      errorText={error}
    />
  );
}
