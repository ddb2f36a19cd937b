import { type ComponentRef, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useParams } from '@/navigation/useParams';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { TextInput } from '@/ui/inputs/TextInput';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  content: { padding: 16 },
}));

export function DescriptionModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { value, onChange } = useParams('description');
  const [text, setText] = useState(value ?? '');
  const hasChanges = text !== (value ?? '');
  const leave = useConfirmLeave(hasChanges);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <View testID="description-editor" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t('my-work.task-modal.fields.field_str_value')}
        headerColor={colors.main.primary}
        leftComponent="cancel"
        onCancel={leave}
        rightComponent="done"
        onClose={() => {
          if (hasChanges) onChange(text);
          leave();
        }}
      />
      <HeaderDivider />
      <KeyboardScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => scroller.current?.scrollToEnd({ animated: false })}
        contentContainerStyle={styles.content}
      >
        <TextInput
          multiline
          autoFocus
          noFooter
          testID="description-input"
          accessibilityLabel={t('my-work.task-modal.fields.field_str_value')}
          placeholder={t('manage-teams.write-here')}
          value={text}
          onChangeText={setText}
        />
      </KeyboardScrollView>
    </View>
  );
}
