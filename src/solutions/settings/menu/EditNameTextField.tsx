/*
 * The text input for the solution's name, controlled by its parent. When the route asks for focus,
 * it takes the focus on opening and may select the standard name, so that typing replaces it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Platform, TextInput } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { isIOS } from '@/platform/device';
import { MAX_LENGTH } from '@/ui/inputs/NameField';
import { selectsByItself, selectText } from '@/ui/inputs/selectText';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import { useMaxLength } from '@/ui/inputs/useMaxLength';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  newSolutionName: string;
  onChangeName: (name: string) => void;
}

const useStyles = makeStyles(({ colors, text }) => ({
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: 0,
    fontFamily: text.family.medium,
    fontSize: text.medium.size,
    color: colors.texts.inputText,
    outlineWidth: 0,
  },
}));

export const EditNameTextField = observer(function EditNameTextField({
  newSolutionName,
  onChangeName,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { focusNameInput = false } = useParams('editSolution');
  const maxLength = useMaxLength(MAX_LENGTH, newSolutionName);
  // iOS is focused through the autoFocus prop below and other platforms through this ref. The two
  // conditions exclude each other.
  const input = useAutoFocus(focusNameInput && !isIOS);
  // Stays at the name of the first render, because the setter is not kept.
  const [standardName] = useState(newSolutionName);
  // Once "New" has become "Trips", focusing the field again no longer selects the text, so a
  // further edit does not wipe it.
  const isReplaced = focusNameInput && newSolutionName === standardName && Platform.OS !== 'android';

  return (
    <TextInput
      ref={input}
      testID="textinput"
      accessibilityLabel={t('solutions.edit.name')}
      value={newSolutionName}
      onChangeText={onChangeName}
      maxLength={maxLength}
      autoFocus={focusNameInput && isIOS}
      selectTextOnFocus={isReplaced && selectsByItself}
      onFocus={isReplaced ? selectText : undefined}
      style={styles.input}
    />
  );
});
