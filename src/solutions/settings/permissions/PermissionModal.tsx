/*
 * Offers the access levels of a solution as radio buttons in a sheet of its own. A tap hands the
 * level to the shared editor, which keeps it as an unsaved choice and closes the sheet, so there
 * is no "Done" here. The permission sheet behind it then shows the new level, and its "Done" saves
 * it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { LockIcon } from '@/ui/icons/icons';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { useTheme } from '@/ui/theme/useTheme';
import { Button } from './Button';
import { usePermissionEditor } from './PermissionEditorContext';
import { PERMISSIONS_ITEMS } from './permissionItems';

/** Selects who can access the solution. */
export const PermissionModal = observer(function PermissionModal() {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { adaptiveSolutionColor } = useCurrentSolution();
  // The active button follows the editor's permissions, which include an unsaved choice: with
  // "advanced" stored and "teams" chosen, "teams" is marked.
  const editor = usePermissionEditor();
  // Leaves the level as it was, since only a tap on a button changes it.
  const close = () => editor.close('levels');
  return (
    <ModalWrapper
      testId="permission-levels"
      isVisible={editor.isOpen('levels')}
      onClose={close}
      isDefaultPaddings={false}
    >
      <ModalHeader
        title={t('solution-edit.permissions.permission-level')}
        onCancel={close}
        rightComponent="none"
      />
      <ThinDivider />
      <View accessibilityRole="radiogroup" style={{ paddingVertical: 8, paddingBottom: 24 }}>
        {PERMISSIONS_ITEMS.map(({ title, type }) => (
          <Button
            key={type}
            title={t(title)}
            picture={
              type === PermissionsLevel.PrivateToMe ? <LockIcon size={18} fill={colors.texts.gray} /> : null
            }
            isActive={type === editor.permissions.level}
            color={adaptiveSolutionColor}
            onPress={() => editor.chooseLevel(type)}
          />
        ))}
      </View>
    </ModalWrapper>
  );
});
