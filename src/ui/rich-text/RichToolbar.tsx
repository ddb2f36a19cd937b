import { type RefObject, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { RichTextAction, RichTextHandle } from '@/platform/rich-text/RichTextEditor.types';
import { withoutMarks } from '@/utils/typedTexts';
import { isValidWebAddress } from '@/utils/validators';
import { keepFocus } from '../buttons/keepFocus';
import { pressedState } from '../buttons/pressedState';
import { Touchable } from '../buttons/Touchable';
import { useDraft } from '../hooks/useDraft';
import { TextInput } from '../inputs/TextInput';
import { HeaderDivider } from '../lists/dividers';
import { ModalHeader } from '../sheets/ModalHeader';
import { ModalWrapper } from '../sheets/ModalWrapper';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { drawAction, richToolbarAction } from './toolbarActions';

type Props = {
  editor: RefObject<RichTextHandle | null>;
  /** The formats at the cursor, as reported by the editor. */
  activeActions: readonly RichTextAction[];
  /** The colour of active icons. */
  color: string;
};

const useStyles = makeStyles(({ colors }) => ({
  bar: { borderRadius: 12, backgroundColor: colors.container.fieldBackground },
  buttons: { alignItems: 'center', paddingHorizontal: 4 },
  button: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  link: { padding: 16, paddingBottom: 24 },
}));

/** The buttons that format the text of a rich-text editor. */
export function RichToolbar({ editor, activeActions, color }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const [isLinking, setIsLinking] = useState(false);

  const press = (action: RichTextAction) => {
    if (action === 'insertLink') setIsLinking(true);
    else editor.current?.run(action);
  };
  return (
    <View {...keepFocus} role="toolbar" style={styles.bar}>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="always"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.buttons}
      >
        {richToolbarAction.map((action) => {
          const isActive = activeActions.includes(action);
          return (
            <Touchable
              key={action}
              testID={`rich-text-${action}`}
              accessibilityLabel={t(`rich-text.${action}`)}
              {...pressedState(isActive)}
              onPress={() => press(action)}
              style={styles.button}
            >
              {drawAction(action, isActive ? color : colors.icon.regentGray)}
            </Touchable>
          );
        })}
      </ScrollView>
      <ModalWrapper isVisible={isLinking} isDefaultPaddings={false} onClose={() => setIsLinking(false)}>
        <LinkAddress
          onDone={(address) => {
            setIsLinking(false);
            editor.current?.run('insertLink', address);
          }}
        />
      </ModalWrapper>
    </View>
  );
}

function LinkAddress({ onDone }: { onDone: (address: string) => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [typed, setAddress] = useDraft('link address', () => '');
  const address = withoutMarks(typed);
  const isValid = isValidWebAddress(address);
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('rich-text.insertLink')}
        leftComponent="title"
        rightComponent="done"
        isActiveRightComponent={isValid}
        rightComponentAction={() => onDone(address)}
      />
      <HeaderDivider />
      <View style={styles.link}>
        <TextInput
          autoFocus
          noFooter
          value={typed}
          onChangeText={setAddress}
          onSubmitEditing={() => isValid && onDone(address)}
          placeholder={t('field-types.link.defaults.placeholder')}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
        />
      </View>
    </>
  );
}
