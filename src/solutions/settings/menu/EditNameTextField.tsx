import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useRef } from 'react';
import { TextInput } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { isIOS } from '@/platform/device';
import { MAX_LENGTH } from '@/ui/inputs/NameField';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  newSolutionName: string;
  onChangeName: (name: string) => void;
}

/** Android ignores `focus()` while the sheet's opening animation runs. */
const FOCUS_DELAY = 100;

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
  const input = useRef<ComponentRef<typeof TextInput>>(null);

  useEffect(() => {
    if (!focusNameInput || isIOS) return;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [focusNameInput]);

  return (
    <TextInput
      ref={input}
      testID="textinput"
      accessibilityLabel={t('solutions.edit.name')}
      value={newSolutionName}
      onChangeText={onChangeName}
      maxLength={MAX_LENGTH}
      autoFocus={focusNameInput && isIOS}
      selectTextOnFocus={focusNameInput && isIOS}
      style={styles.input}
    />
  );
});
